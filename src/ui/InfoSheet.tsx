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
  /** Told when the sheet comes over the screens, and when it leaves them. */
  onCover?: (isCovering: boolean) => void;
};

/** A product's name and description, from the bottom of whatever screen is open. */
export function InfoSheet({ ref, onCover }: InfoSheetProps) {
  const [decision] = useDecisionWithVersion(featureFlags.infoSheet);
  const [content, setContent] = useState<InfoSheetContent>();
  const sheet = useRef<BottomSheetHandle>(null);

  useImperativeHandle(ref, () => ({
    show(next) {
      if (!decision.enabled || !next.title || !next.description) return;
      setContent(next);
      onCover?.(true);
      // One that is open already goes back to its lower height.
      sheet.current?.snapToIndex(0);
    },
  }));

  const hide = () => {
    setContent(undefined);
    onCover?.(false);
  };
  // A link or a notification may open another screen beneath the sheet, and one that is still opening can't be slid away.
  const hideAtOnce = useEffectEvent(hide);
  useEffect(() => navigationRef.addListener('state', () => hideAtOnce()), []);
  const isOpen = content !== undefined;
  useEffect(() => {
    if (isOpen) return takeBackButton(() => hideAtOnce());
  }, [isOpen]);

  // A closed sheet would open by itself when the window grows.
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
