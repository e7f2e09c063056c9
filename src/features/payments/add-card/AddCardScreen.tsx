import { createMaterialTopTabNavigator } from '@react-navigation/material-top-tabs';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { featureFlags } from '#/foundation/settings/featureFlags';
import { appCopy } from '#/foundation/texts/copy';
import { useGoBack } from '#/navigation/useGoBack';
import { useStatusBar } from '#/navigation/useStatusBar';
import { useDecision } from '#/platform/experiments';
import { BackButton } from '#/ui/BackButton';
import { Typography } from '#/ui/Typography';
import { CCDebitCardScreen } from './CCDebitCardScreen';
import { GiftCardScreen } from './GiftCardScreen';
import { PaymentTabBar } from './PaymentTabBar';

const { title, creditDebitCard, giftCard } = appCopy.profile.addCard;

const Tab = createMaterialTopTabNavigator();

/** The screen for saving a card or, if available, a gift card to the account. */
export function AddCardScreen() {
  const { goBack } = useGoBack();
  useStatusBar({ mode: 'dark' });

  return (
    <SafeAreaView edges={['top', 'left', 'right']} style={styles.screen}>
      <View style={styles.header}>
        <BackButton onPress={goBack} label="Back, button" hint="Tap to go back" testID="backButton" />
        <Typography.HeaderOne accessibilityRole="header" style={styles.title}>
          {title}
        </Typography.HeaderOne>
      </View>
      <PaymentTabs />
    </SafeAreaView>
  );
}

function PaymentTabs() {
  const [{ enabled: hasGiftCards }] = useDecision(featureFlags.savedGiftCards);
  return (
    <Tab.Navigator screenOptions={{ lazy: true }} tabBar={(props) => <PaymentTabBar {...props} />}>
      <Tab.Screen
        name="CCDebitCardScreen"
        component={CCDebitCardScreen}
        options={{ tabBarLabel: hasGiftCards ? creditDebitCard : undefined }}
      />
      {hasGiftCards && (
        <Tab.Screen name="GiftCardScreen" component={GiftCardScreen} options={{ tabBarLabel: giftCard }} />
      )}
    </Tab.Navigator>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.neutralUtility.white },
  header: {
    paddingTop: spacing.spaceFive,
    paddingHorizontal: spacing.spaceFive,
    rowGap: 12,
    marginBottom: 8,
  },
  title: { paddingTop: spacing.spaceTwo },
});
