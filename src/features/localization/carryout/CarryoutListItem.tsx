import type { StoreMetadata } from 'client-core';
import { useState } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { appCopy } from '#/foundation/texts/copy';
import { hints } from '#/foundation/texts/hints';
import { labels } from '#/foundation/texts/labels';
import { testIds } from '#/foundation/texts/testIds';
import { Button } from '#/ui/Button';
import { ButtonType } from '#/ui/ButtonType';
import { StoreStatusCircle } from '#/ui/icons/alertMarks';
import { Typography } from '#/ui/Typography';
import { usePressableDownState } from '#/ui/usePressableDownState';
import { PickupMode, SpecialPickupOption } from './SpecialPickupOption';
import { SunkenEdges } from '../SunkenEdges';

type CarryoutListItemProps = {
  /** The card's number in the list, from 1. */
  testID: string;
  /** The same, from 0. */
  index: number;
  addressStreet: string;
  addressLocation: string;
  storeStatus: string;
  storeStatusColor: string;
  storeDistance: string;
  selected: boolean;
  /** The store can take an order now or ahead. */
  canCarryout: boolean;
  cartLoading: boolean;
  storeMetadata?: StoreMetadata;
  hideCurbsideAndLane: boolean;
  onPress: () => void;
  onCarryoutFromHerePress: () => void;
  onItemLayout: (height: number, index: number) => void;
  /** Called when the card has reached its new height. */
  openCardAnimationCallback: (index: number, selected: boolean) => void;
};

const startingHeight = 120;
const rightColumn = 84;
const motion = { duration: 250, easing: Easing.bezier(0.25, 0, 0.25, 1) };

/** A store in the search results. The selected card expands and shows a button to order from it. */
export function CarryoutListItem(props: CarryoutListItemProps) {
  const { index, selected, canCarryout, cartLoading, storeMetadata, testID } = props;
  const { width } = useWindowDimensions();
  const { pressableStyle } = usePressableDownState(colors.neutral.black100, colors.neutralUtility.white);
  const [openHeight, setOpenHeight] = useState<number>();
  const height = useSharedValue(startingHeight);
  const opacity = useSharedValue(0);
  const heightStyle = useAnimatedStyle(() => ({ height: height.get() }));
  const opacityStyle = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  if (!storeMetadata) return null;

  const fitTo = (measured: number) => {
    if (selected && openHeight === undefined) setOpenHeight(measured);
    if (height.get() !== measured) {
      const { openCardAnimationCallback } = props;
      height.set(
        withTiming(measured, motion, (finished) => {
          if (finished) scheduleOnRN(openCardAnimationCallback, index, selected);
        }),
      );
      opacity.set(withTiming(selected ? 1 : 0, motion));
    }
    props.onItemLayout(measured, index);
  };

  const press = () => {
    // The selection can't change while a store is being opened.
    if (cartLoading) return;
    props.onPress();
    if (selected || openHeight === undefined) return;
    height.set(withTiming(openHeight, motion));
    opacity.set(withTiming(1, motion));
  };

  return (
    <Animated.View style={[styles.card, heightStyle]}>
      <View style={styles.content} onLayout={({ nativeEvent }) => fitTo(nativeEvent.layout.height)}>
        <Pressable
          accessibilityRole="button"
          testID={testIds.localizationSheet.card + testID}
          accessibilityLabel={labelOf(props)}
          accessibilityHint={hints.localizationSheet.card}
          aria-selected={selected}
          onPress={press}
          style={pressableStyle}
        >
          <View style={styles.columns}>
            <View style={{ width: width - 2 * sideMargin - rightColumn }}>
              <Typography.HeadlineOneSemiBold numberOfLines={width < 400 ? 2 : 1}>
                {props.addressStreet}
              </Typography.HeadlineOneSemiBold>
              <Typography.SmallParagraph numberOfLines={1} style={styles.location}>
                {props.addressLocation}
              </Typography.SmallParagraph>
              <View style={styles.status}>
                <StoreStatusCircle color={props.storeStatusColor} />
                <Typography.SmallParagraph numberOfLines={2} style={styles.statusText}>
                  {props.storeStatus}
                </Typography.SmallParagraph>
              </View>
            </View>
            <View style={styles.right}>
              <Typography.SmallParagraph numberOfLines={1} style={styles.distance}>
                {props.storeDistance}
              </Typography.SmallParagraph>
              {!props.hideCurbsideAndLane && (
                <SpecialPickupOption mode={storeMetadata.contactless} selected={selected} />
              )}
            </View>
          </View>
        </Pressable>
        <Animated.View style={opacityStyle}>
          {selected && canCarryout && (
            <Button
              title={appCopy.localization.carryout.carryOutFromHere}
              buttonType={ButtonType.Primary}
              loading={cartLoading}
              onPress={props.onCarryoutFromHerePress}
              containerStyle={styles.button}
              testID={testIds.localizationSheet.button + testID}
              accessibilityLabel={labels.localizationSheet.button}
              accessibilityHint={hints.localizationSheet.button}
            />
          )}
        </Animated.View>
      </View>
      {selected && <SunkenEdges />}
    </Animated.View>
  );
}

function labelOf(props: CarryoutListItemProps): string {
  const { testID, addressStreet, addressLocation, storeDistance, storeStatus, storeMetadata } = props;
  const { card, vellLane } = labels.localizationSheet;
  const lane = storeMetadata?.contactless === PickupMode.Pickup ? ` ${vellLane}` : '';
  return `${card} ${testID}, ${addressStreet} ${addressLocation}, ${storeDistance}, ${storeStatus}${lane}`;
}

const sideMargin = spacing.spaceFive;

const styles = StyleSheet.create({
  card: { overflow: 'hidden', borderTopWidth: 1, borderTopColor: colors.neutral.black200 },
  content: { backgroundColor: colors.neutralUtility.white },
  columns: {
    flexDirection: 'row',
    paddingVertical: spacing.spaceFour,
    paddingHorizontal: sideMargin,
  },
  location: { marginTop: 2, color: colors.neutral.black700 },
  status: { flexDirection: 'row', alignItems: 'center', marginTop: spacing.spaceTwo },
  statusText: { flexShrink: 1, marginLeft: 4 },
  right: { width: rightColumn },
  distance: { textAlign: 'right' },
  button: { marginHorizontal: sideMargin, marginBottom: spacing.spaceFive },
});
