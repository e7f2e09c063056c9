import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { colors } from '#/foundation/look/colors';
import { images } from '#/foundation/look/images';
import { spacing } from '#/foundation/look/spacing';
import { RemoteImage } from '#/platform/remoteImage';
import { Button } from '#/ui/Button';
import { ButtonType } from '#/ui/ButtonType';
import { InlineTextButton } from '#/ui/InlineTextButton';
import { Typography } from '#/ui/Typography';

type BuilderProblemProps = {
  title: string;
  text: string;
  /** Absent if retrying can't help. */
  onRetry?: () => void;
  isRetrying?: boolean;
  onLeave: () => void;
};

/** Shown in place of a builder that can't be used, with ways to continue. */
export const BuilderProblem = (props: BuilderProblemProps) => (
  <SafeAreaView style={styles.screen} testID="BuilderProblem">
    <ProblemBlock {...props} />
  </SafeAreaView>
);

/** The same inside a screen or popup. */
export const ProblemBlock = ({ title, text, onRetry, isRetrying, onLeave }: BuilderProblemProps) => (
  <View style={styles.block}>
    <RemoteImage source={images.BrevaroBox} contentFit="contain" style={styles.picture} />
    <View>
      <Typography.HeaderTwo style={styles.centred}>{title}</Typography.HeaderTwo>
      <Typography.LargeParagraph style={styles.centred}>{text}</Typography.LargeParagraph>
    </View>
    {onRetry && (
      <Button title="Try Again" buttonType={ButtonType.Primary} onPress={onRetry} loading={isRetrying} />
    )}
    <InlineTextButton title="Back" large onPress={onLeave} />
  </View>
);

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'center', backgroundColor: colors.neutralUtility.white },
  block: { alignItems: 'center', rowGap: spacing.spaceFive, padding: spacing.spaceSix },
  picture: { width: 160, height: 146 },
  centred: { textAlign: 'center' },
});
