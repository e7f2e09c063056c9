import { StyleSheet, View } from 'react-native';
import { appCopy } from '#/foundation/copy';
import { images } from '#/foundation/images';
import { plainText } from '#/foundation/plainText';
import { spacing } from '#/foundation/spacing';
import { RemoteImage } from '#/platform/remoteImage';
import { Button } from '#/ui/Button';
import { ButtonType } from '#/ui/ButtonType';
import { InlineTextButton } from '#/ui/InlineTextButton';
import { Typography } from '#/ui/Typography';

type PizzaProblemProps = {
  /** Of a pizza that is sold out in every size. Without it, the pizza hasn't loaded. */
  soldOutName?: string;
  isRetrying: boolean;
  onRetry: () => void;
  onLeave: () => void;
};

/** Stands in place of a pizza that can't be built, and leads on from there. */
export function PizzaProblem({ soldOutName, isRetrying, onRetry, onLeave }: PizzaProblemProps) {
  return (
    <View style={styles.block} testID="PizzaProblem">
      <RemoteImage source={images.BrevaroBox} contentFit="contain" style={styles.picture} />
      <View>
        <Typography.HeaderTwo style={styles.centred}>
          {soldOutName ? `${plainText(soldOutName)} is sold out` : 'This pizza didn’t load'}
        </Typography.HeaderTwo>
        <Typography.LargeParagraph style={styles.centred}>
          {soldOutName ? appCopy.menu.pizza.oosToastSubtitle : 'Please check your connection and try again'}
        </Typography.LargeParagraph>
      </View>
      {!soldOutName && (
        <Button title="Try Again" buttonType={ButtonType.Primary} onPress={onRetry} loading={isRetrying} />
      )}
      <InlineTextButton title="Back" large onPress={onLeave} />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { alignItems: 'center', rowGap: spacing.spaceFive, padding: spacing.spaceSix },
  picture: { width: 160, height: 146 },
  centred: { textAlign: 'center' },
});
