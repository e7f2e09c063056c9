import { StyleSheet } from 'react-native';
import { spacing } from '#/foundation/look/spacing';
import { labels } from '#/foundation/texts/labels';
import { testIds } from '#/foundation/texts/testIds';
import { CloseButton } from '#/ui/CloseButton';

/** Closes a popup from its top right corner. */
export const InterstitialCloseButton = ({ onClose }: { onClose: () => void }) => (
  <CloseButton
    onPress={onClose}
    testID={testIds.menu.pizzaInterstitial.closeButton}
    label={labels.commonComponents.closeButton}
    style={styles.corner}
  />
);

const styles = StyleSheet.create({
  corner: { position: 'absolute', top: spacing.spaceThree, right: spacing.spaceThree, zIndex: 1 },
});
