import type { ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '#/foundation/look/colors';
import { hints } from '#/foundation/texts/hints';
import { labels } from '#/foundation/texts/labels';
import { testIds } from '#/foundation/texts/testIds';
import { openAppSettings } from '#/platform/links';
import { hideToast, type ToastConfig, type ToastConfigParams, type ToastType } from '#/platform/toast';
import { AlertTriangle, InfoCircle, SuccessCircle } from './icons/alertMarks';
import { CloseIcon } from './icons/controlGlyphs';
import { ToastCard, type ToastCardProps } from './ToastCard';
import { Typography } from './Typography';

type ToastParams = Pick<
  ToastConfigParams<{ dismissable?: boolean } | undefined>,
  'text1' | 'text2' | 'props'
>;
type Look = { ruleColor: string; icon: ReactNode; alignTop?: boolean; canHaveCloseButton?: boolean };

const heavyTriangle = <AlertTriangle width={27} height={27} stroke={2} />;

const successToast = toast({ ruleColor: 'green', icon: <SuccessCircle />, canHaveCloseButton: true });

const errorToast = toast({ ruleColor: 'red', icon: heavyTriangle, canHaveCloseButton: true });

/** The app-wide toasts: one renderer for each type. */
export const CustomToastConfig = {
  successToast,
  /** The toast library's type for requests without one. */
  success: successToast,
  infoToast: toast({ ruleColor: 'yellow', icon: <InfoCircle /> }),
  infoTriangleToast: toast({
    ruleColor: 'red',
    icon: <AlertTriangle width={27} height={27} stroke={1.25} />,
    alignTop: true,
  }),
  infoTrianglePressableToast: toast({ ruleColor: 'orange', icon: heavyTriangle, canHaveCloseButton: true }),
  errorToast,
  /** The toast library's own type, styled like the others. */
  error: errorToast,
  errorPressableToast: () => (
    <TopToastCard
      ruleColor="red"
      icon={heavyTriangle}
      text1="Location Services are not enabled"
      text2={
        <>
          Update your{' '}
          <Typography.SmallParagraphBold
            onPress={openAppSettings}
            accessibilityRole="button"
            testID={testIds.customToast.errorPressableButton}
            style={styles.settingsLink}
          >
            Phone Settings
          </Typography.SmallParagraphBold>{' '}
          to change location permissions.
        </>
      }
    />
  ),
} satisfies ToastConfig & Record<ToastType, unknown>;

export default CustomToastConfig;

function toast({ canHaveCloseButton, ...look }: Look) {
  return function renderToast({ text1, text2, props }: ToastParams) {
    return (
      <TopToastCard {...look} text1={text1} text2={text2}>
        {canHaveCloseButton && props?.dismissable && <DismissButton />}
      </TopToastCard>
    );
  };
}

/** Extends behind the status bar. */
function TopToastCard(props: ToastCardProps) {
  const { top } = useSafeAreaInsets();
  return <ToastCard {...props} style={{ top: -top, paddingTop: top + 29 }} />;
}

function DismissButton() {
  const { top } = useSafeAreaInsets();
  return (
    <Pressable
      onPress={hideToast}
      hitSlop={16}
      accessibilityRole="button"
      accessibilityLabel={labels.toast.dismissPressable}
      accessibilityHint={hints.toast.dismissPressable}
      style={[styles.dismiss, { top: 0.3 * top }]}
    >
      <CloseIcon color={colors.neutral.black700} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  settingsLink: { color: colors.primary.red700 },
  dismiss: { position: 'absolute', right: -20 },
});
