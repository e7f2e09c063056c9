import { ScrollView, StyleSheet } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { useStatusBar } from '#/navigation/useStatusBar';
import { VellRewardsQuestionsSection } from '../VellRewardsQuestionsSection';
import { MembershipBenefits } from './MembershipBenefits';
import { MembershipOffer } from './MembershipOffer';
import { RewardsTeasers } from './RewardsTeasers';

/** The loyalty screen for guests, which presents the benefits of a membership. */
export function VellRewardsUnauthenticatedScreen() {
  useStatusBar({ mode: 'light' });
  return (
    <ScrollView bounces={false} overScrollMode="never" style={styles.screen}>
      <MembershipOffer />
      <RewardsTeasers />
      <MembershipBenefits />
      <VellRewardsQuestionsSection />
    </ScrollView>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.neutral.black100 } });
