import { useNavigation, useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { colors } from '#/foundation/colors';
import { spacing } from '#/foundation/spacing';
import { useGoBack } from '#/navigation/useGoBack';
import { useStatusBar } from '#/navigation/useStatusBar';
import { BackButton } from '#/ui/BackButton';
import { Typography } from '#/ui/Typography';

/** Holds the place of a screen that is still to be built, under its route's name. */
export function StandInScreen() {
  const { name, params } = useRoute();
  const navigation = useNavigation();
  const { goBack } = useGoBack();
  useStatusBar({ mode: 'dark' });

  return (
    <SafeAreaView style={styles.screen} testID={name}>
      {navigation.canGoBack() && <BackButton onPress={goBack} label="Back" testID="BackButton" />}
      <View style={styles.content}>
        <Typography.HeaderTwo>{name}</Typography.HeaderTwo>
        <Typography.LargeParagraph style={styles.centred}>
          This screen is still to be built.
        </Typography.LargeParagraph>
        {params && <Typography.HintText style={styles.centred}>{JSON.stringify(params)}</Typography.HintText>}
      </View>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, padding: spacing.spaceFive, backgroundColor: colors.neutralUtility.white },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: spacing.spaceTwo },
  centred: { textAlign: 'center' },
});
