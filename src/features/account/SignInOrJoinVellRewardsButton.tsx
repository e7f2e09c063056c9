import { Pressable, StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { VellRewardsStars } from '#/ui/icons/stars';
import { Typography } from '#/ui/Typography';
import type { LandingButtonProps } from './LandingButtonProps';

/** The button with which a guest signs in or joins the loyalty programme. */
export function SignInOrJoinVellRewardsButton(props: LandingButtonProps) {
  return (
    <View style={styles.row}>
      <Pressable
        accessibilityRole="button"
        style={({ pressed }) => [styles.pill, pressed && styles.pressed]}
        {...props}
      >
        <Typography.HeadlineOneSemiBold style={styles.lead}>Sign In or Join</Typography.HeadlineOneSemiBold>
        <Typography.HeaderThree style={styles.name}>Vell Rewards</Typography.HeaderThree>
        <Typography.HintText style={styles.registered}>®</Typography.HintText>
        <View style={styles.stars}>
          <VellRewardsStars width={14} height={13} />
        </View>
      </Pressable>
    </View>
  );
}

const { white, black } = colors.neutralUtility;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center' },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 48,
    paddingHorizontal: 24,
    borderRadius: 24,
    backgroundColor: black,
  },
  pressed: { backgroundColor: colors.neutral.black800 },
  lead: { marginRight: 8, fontSize: 16, color: white },
  name: { color: white },
  registered: { alignSelf: 'flex-start', marginTop: 8, fontSize: 9, color: white },
  stars: { alignSelf: 'flex-start', marginTop: 10, marginLeft: 2 },
});
