/*
 * Draws the top of the wings builder: a picture, the title, the sauce, an optional nutrition line
 * and a cancel button. The texts come from the wing builder's selectors through useShownWings,
 * while the picture depends on the id passed in. Nothing is changed here; cancelling is left to
 * the parent's onCancel.
 */
import { StyleSheet, View } from 'react-native';
import { BuilderHeaderCancelButton } from '#/features/builder-parts/BuilderHeaderCancelButton';
import { colors } from '#/foundation/look/colors';
import { shadows } from '#/foundation/look/shadows';
import { productPicture } from '#/foundation/products/productPicture';
import { testIds } from '#/foundation/texts/testIds';
import { useStatusBar } from '#/navigation/useStatusBar';
import { RemoteImage } from '#/platform/remoteImage';
import { Typography } from '#/ui/Typography';
import { useShownWings } from './useShownWings';
import wingBuilderSelectors from './wingBuilderSelectors';

type WingsBuilderHeaderProps = {
  /**
   * Called straight from the cancel button, so any question to the customer has to be asked by the
   * parent.
   */
  onCancel: () => void;
  /** The id of the wings. */
  selectedWings?: string;
};

/** The header of the wings builder, with a picture and the name of the wings. */
export function WingsBuilderHeader({ onCancel, selectedWings }: WingsBuilderHeaderProps) {
  // Used twice, as the visible heading and as the label of the whole header, so the two stay the
  // same.
  const title = useShownWings(wingBuilderSelectors.headerTitleSelector);
  // Shown under the title and also given to screen readers as the header's hint.
  const sauce = useShownWings(wingBuilderSelectors.headerDescriptionSelector);
  // An empty string means there is nothing to show, and the line is then left out rather than
  // rendered blank.
  const nutrition = useShownWings(wingBuilderSelectors.nutritionSelector);
  useStatusBar({ mode: 'light' });
  const ids = testIds.wingsHeader;

  return (
    <View style={styles.header} aria-label={title} accessibilityHint={sauce} testID={ids.container}>
      <RemoteImage
        source={{ uri: productPicture(selectedWings || 'BuildYourWings', '.png') }}
        contentFit="cover"
        style={styles.picture}
        testID={ids.image}
      />
      <Typography.HeaderTwo
        accessibilityRole="header"
        numberOfLines={1}
        adjustsFontSizeToFit
        style={styles.title}
        testID={ids.title}
      >
        {title}
      </Typography.HeaderTwo>
      <Typography.LargeParagraphSemiBold testID={ids.description}>{sauce}</Typography.LargeParagraphSemiBold>
      {nutrition !== '' && <Typography.HintText testID={ids.nutrition}>{nutrition}</Typography.HintText>}
      <BuilderHeaderCancelButton onPress={onCancel} testID={ids.cancelButton} />
    </View>
  );
}

/**
 * The fixed height keeps the header the same size with or without the nutrition line. The zIndex
 * draws it over the siblings that follow, so they don't cover its shadow.
 */
const styles = StyleSheet.create({
  header: {
    height: 219,
    alignItems: 'center',
    zIndex: 1,
    backgroundColor: colors.neutralUtility.white,
    ...shadows.checkoutHeaderShadow,
  },
  picture: { width: '100%', height: 95, borderTopLeftRadius: 12, borderTopRightRadius: 12 },
  title: { textAlign: 'center', textTransform: 'uppercase' },
});
