import { StyleSheet } from 'react-native';
import { appCopy } from '#/foundation/texts/copy';
import { hints } from '#/foundation/texts/hints';
import { labels } from '#/foundation/texts/labels';
import { InlineTextButton } from '#/ui/InlineTextButton';

type BuilderHeaderCancelButtonProps = { testID: string; onPress: () => void };

/** The button below a builder's header that leaves the builder. */
export const BuilderHeaderCancelButton = ({ testID, onPress }: BuilderHeaderCancelButtonProps) => (
  <InlineTextButton
    title={appCopy.cancel}
    large
    onPress={() => onPress()}
    testID={testID}
    {...labels.builderHeaderCancelButton}
    {...hints.builderHeaderCancelButton}
    style={styles.button}
  />
);

const styles = StyleSheet.create({
  button: { alignSelf: 'center', justifyContent: 'center', marginVertical: 10 },
});
