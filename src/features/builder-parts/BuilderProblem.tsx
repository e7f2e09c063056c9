import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { colors } from '#/foundation/colors';
import { images } from '#/foundation/images';
import { spacing } from '#/foundation/spacing';
import { RemoteImage } from '#/platform/remoteImage';
import { Button } from '#/ui/Button';
import { ButtonType } from '#/ui/ButtonType';
import { InlineTextButton } from '#/ui/InlineTextButton';
import { Typography } from '#/ui/Typography';

export type BuilderProblemProps = {
  title: string;
  text: string;
  /** Absent where trying again can't help. */
  onRetry?: () => void;
  isRetrying?: boolean;
  onLeave: () => void;
};

/** Stands in place of what can't be built, and leads on from there. */
export const BuilderProblem = ({ title, text, onRetry, isRetrying, onLeave }: BuilderProblemProps) => (
  <SafeAreaView style={styles.screen} testID="BuilderProblem">
    <RemoteImage source={images.BrevaroBox} contentFit="contain" style={styles.picture} />
    <Typography.HeaderTwo style={styles.centred}>{title}</Typography.HeaderTwo>
    <Typography.LargeParagraph style={styles.centred}>{text}</Typography.LargeParagraph>
    {onRetry && (
      <Button title="Try Again" buttonType={ButtonType.Primary} onPress={onRetry} loading={isRetrying} />
    )}
    <InlineTextButton title="Back" large onPress={onLeave} />
  </SafeAreaView>
);

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    rowGap: spacing.spaceFive,
    padding: spacing.spaceSix,
    backgroundColor: colors.neutralUtility.white,
  },
  picture: { width: 160, height: 146 },
  centred: { textAlign: 'center' },
});
