import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDecisionWithVersion } from '#/analytics/useDecisionWithVersion';
import { colors } from '#/foundation/look/colors';
import { featureFlags } from '#/foundation/settings/featureFlags';
import { testIds } from '#/foundation/texts/testIds';
import { navigationRef } from '#/navigation/navigationRef';
import { takeBackButton } from '#/platform/backButton';
import {
  BottomSheet,
  BottomSheetBackdrop,
  type BottomSheetBackdropProps,
  type BottomSheetHandle,
} from '#/platform/bottomSheet';
import type { InfoSheetContent, InfoSheetHandle } from './infoSheetRef';
import { OverlayHeading } from './OverlayHeading';
import { Typography } from './Typography';

const snapPoints = ['25%', '50%'];

type InfoSheetProps = {
  ref?: Ref<InfoSheetHandle>;
  /** Called when the sheet covers the screens, and when it uncovers them. */
  onCover?: (isCovering: boolean) => void;
};

/** A sheet with a product's name and description, above any screen. */
export function InfoSheet({ ref, onCover }: InfoSheetProps) {
  const [decision] = useDecisionWithVersion(featureFlags.infoSheet);
  const [content, setContent] = useState<InfoSheetContent>();
  const sheet = useRef<BottomSheetHandle>(null);

  useImperativeHandle(ref, () => ({
    show(next) {
      if (!decision.enabled || !next.title || !next.description) return;
      setContent(next);
      onCover?.(true);
      // A sheet that is already open returns to its lower height.
      sheet.current?.snapToIndex(0);
    },
  }));

  const hide = () => {
    setContent(undefined);
    onCover?.(false);
  };
  // Hides the sheet without an animation when a link or notification opens another screen, since a sheet that is still
  // opening can't be slid away.
  const hideAtOnce = useEffectEvent(hide);
  useEffect(() => navigationRef.addListener('state', () => hideAtOnce()), []);
  const isOpen = content !== undefined;
  useEffect(() => {
    if (isOpen) return takeBackButton(() => hideAtOnce());
  }, [isOpen]);

  // Unmounted while closed, because a closed sheet would open by itself when the window grows.
  if (!decision.enabled || !content) return null;
  return (
    <BottomSheet
      ref={sheet}
      snapPoints={snapPoints}
      enableDynamicSizing={false}
      enablePanDownToClose
      onClose={hide}
      backdropComponent={Backdrop}
      handleIndicatorStyle={styles.handle}
    >
      <View style={styles.content} testID={testIds.infoSheet.contentContainer}>
        <OverlayHeading
          as={Typography.LargeParagraphSemiBold}
          style={styles.title}
          testID={testIds.infoSheet.title}
        >
          {content.title}
        </OverlayHeading>
        <Typography.CardBodyText testID={testIds.infoSheet.description}>
          {content.description}
        </Typography.CardBodyText>
      </View>
    </BottomSheet>
  );
}

function Backdrop(props: BottomSheetBackdropProps) {
  return <BottomSheetBackdrop {...props} appearsOnIndex={0} disappearsOnIndex={-1} opacity={0.75} />;
}

const styles = StyleSheet.create({
  handle: { width: 68, backgroundColor: colors.neutral.black400 },
  content: { flex: 1, padding: 24 },
  title: { marginBottom: 16 },
});
