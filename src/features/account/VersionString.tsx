import { StyleSheet } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { testIds } from '#/foundation/texts/testIds';
import { versionString } from '#/foundation/texts/versionString';
import { useAppSelector } from '#/state/storeHooks';
import { Typography } from '#/ui/Typography';

/** Shows the app's version, and whether it uses the staging environment. */
export function VersionString() {
  const isStaging = useAppSelector((state) => state.coreConfig.bvdApiEnvironment === 'staging');
  return (
    <Typography.HintText testID={testIds.versionString} style={styles.text}>
      {`Version: ${versionString}${isStaging ? '\n STAGING' : ''}\n${' '.repeat(12)}`}
    </Typography.HintText>
  );
}

const styles = StyleSheet.create({
  text: { marginTop: 65, fontSize: 12, textAlign: 'center', color: colors.neutral.black500 },
});
