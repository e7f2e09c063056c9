/*
 * Shows a product as a pressable tile, which starts with the picture and switches to the product's
 * name once the picture fails to load. Out of stock, the tile ignores presses, fades the picture
 * and lays a message over it. Sizes have defaults that the caller's styles can replace.
 */
import { useState } from 'react';
import {
  Pressable,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { colors } from '#/foundation/look/colors';
import { shadows } from '#/foundation/look/shadows';
import { appCopy } from '#/foundation/texts/copy';
import { plainText } from '#/foundation/texts/plainText';
import { testIds } from '#/foundation/texts/testIds';
import { RemoteImage, type RemoteImageProps } from '#/platform/remoteImage';
import { copyProductId } from '#/ui/copyProductId';
import { OutOfStockMsg } from '#/ui/OutOfStockMsg';
import { Typography } from '#/ui/Typography';

const ids = testIds.menu.drinksSection;

type MiniCardProps = {
  /** An address or a built-in picture. */
  source: string | number;
  /** Read by screen readers as label and hint. */
  label: string;
  onPress: () => void;
  testID: string;
  /**
   * Applied after the default size, so a width and height in here win.
   */
  containerStyle?: StyleProp<ViewStyle>;
  /**
   * Replaces the default picture size of 55 in the same way. It has no effect on the name that
   * stands in for a failed picture.
   */
  imageStyle?: RemoteImageProps['style'];
  /** Out of stock. */
  oos: boolean;
  /**
   * Shown when the picture fails, and also part of the test ids inside the tile.
   */
  name: string;
  /**
   * Only used for copying the id on a long press.
   */
  itemID?: string;
};

/** A small tile with a product's picture, or its name if there is no picture. */
export function MiniCard({
  source,
  label,
  onPress,
  testID,
  containerStyle,
  imageStyle,
  oos,
  name,
  itemID = '',
}: MiniCardProps) {
  const { width } = useWindowDimensions();
  // Set by the image's `onError` and not reset, so the name stays for as long as this tile is
  // mounted.
  const [hasNoPicture, setHasNoPicture] = useState(false);
  // A window 360 wide gives 90, one of 361 gives 100.
  const side = width <= 360 ? 90 : 100;

  // The border appears only with the name, and the pressed style comes last so that its background
  // wins over one from the caller. A string source is wrapped as an address, while a number is a
  // bundled picture and goes in as it is.
  return (
    <Pressable
      onPress={onPress}
      onLongPress={() => copyProductId(itemID)}
      disabled={oos}
      testID={testID}
      accessibilityRole="button"
      accessibilityLabel={label}
      accessibilityHint={label}
      style={({ pressed }) => [
        styles.tile,
        { width: side, height: side },
        containerStyle,
        hasNoPicture && styles.bordered,
        pressed && styles.pressed,
      ]}
    >
      {hasNoPicture ? (
        <Typography.SmallParagraph
          numberOfLines={4}
          style={styles.name}
          testID={ids.miniCardBackupText(name)}
        >
          {plainText(name)}
        </Typography.SmallParagraph>
      ) : (
        <RemoteImage
          source={typeof source === 'string' ? { uri: source } : source}
          contentFit="contain"
          transition={300}
          onError={() => setHasNoPicture(true)}
          testID={ids.miniCardImage(name)}
          style={[styles.picture, imageStyle, oos && styles.faded]}
        />
      )}
      {oos && (
        <View style={styles.soldOut}>
          <OutOfStockMsg
            message={appCopy.outOfStockUppercase}
            alertIcon={false}
            paddingVertical={2}
            paddingHorizontal={8}
            testID={ids.miniCardOOS(name)}
          />
        </View>
      )}
    </Pressable>
  );
}

/**
 * `soldOut` is taken out of the layout, so the message overlaps the picture or name without moving
 * it.
 */
const styles = StyleSheet.create({
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: colors.neutralUtility.white,
    ...shadows.blackShadowSmallLight,
  },
  bordered: { borderWidth: 1, borderColor: colors.neutral.black800 },
  pressed: { backgroundColor: colors.neutral.black100 },
  picture: { width: 55, height: 55 },
  faded: { opacity: 0.5 },
  name: { width: '80%', textAlign: 'center' },
  soldOut: { position: 'absolute', bottom: 16, left: 0, right: 0 },
});
