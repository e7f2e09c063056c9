import { Image, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '#/foundation/look/colors';
import { images } from '#/foundation/look/images';
import { spacing } from '#/foundation/look/spacing';
import { appCopy } from '#/foundation/texts/copy';
import { labels } from '#/foundation/texts/labels';
import { testIds } from '#/foundation/texts/testIds';
import { useGoBack } from '#/navigation/useGoBack';
import { LinearGradient } from '#/platform/gradient';
import { Button } from '#/ui/Button';
import { ButtonType } from '#/ui/ButtonType';
import { CloseButton } from '#/ui/CloseButton';
import { VellRewardsBanner } from '#/ui/icons/programmeArtwork';
import { Typography } from '#/ui/Typography';
import { InboxLink } from '../InboxLink';
import { useJoinOrSignIn } from './useJoinOrSignIn';

const ids = testIds.vellRewardsScreen;
const { red700, red800, red900 } = colors.primary;

/** A short description of the loyalty programme, with buttons to join or sign in. */
export function MembershipOffer() {
  const { top } = useSafeAreaInsets();
  const { goBack } = useGoBack();
  const { isJoining, handleJoinButtonPress, handleSignInButtonPress } = useJoinOrSignIn();
  return (
    <LinearGradient
      colors={[red900, red700]}
      start={{ x: 1, y: 1 }}
      end={{ x: 0, y: 0 }}
      style={[styles.offer, { paddingTop: top + spacing.spaceFour }]}
    >
      <View style={styles.topRow}>
        <InboxLink />
        <CloseButton onPress={goBack} label={labels.commonComponents.closeButton} testID="CloseButton" />
      </View>
      <View style={styles.centred}>
        <Typography.HintSemiBoldCapitalized style={styles.join}>JOIN</Typography.HintSemiBoldCapitalized>
        <VellRewardsBanner />
        <Typography.SmallParagraphBold style={[styles.slogan, styles.firstLine]}>
          Earn your faves for free
        </Typography.SmallParagraphBold>
        <Typography.SmallParagraph style={styles.slogan}>in as few as 2-3 visits</Typography.SmallParagraph>
      </View>
      <Image
        source={images.HowToEarnLockup}
        resizeMode="contain"
        style={styles.howToEarn}
        testID={ids.howToEarnImage}
      />
      <View style={styles.buttons}>
        <Button
          buttonType={ButtonType.Saucy}
          onDark
          title={appCopy.vellRewards.joinNow}
          onPress={handleJoinButtonPress}
          loading={isJoining}
          accessibilityLabel={labels.vellRewardsScreen.joinButton}
          accessibilityHint=""
          testID={ids.joinRewardsButton}
        />
        <Button
          buttonType={ButtonType.SaucySecondary}
          onDark
          title={appCopy.vellRewards.signIn}
          onPress={handleSignInButtonPress}
          disabled={isJoining}
          accessibilityLabel={labels.vellRewardsScreen.signInButton}
          accessibilityHint=""
          testID={ids.signInButton}
        />
      </View>
    </LinearGradient>
  );
}

const { white } = colors.neutralUtility;

const styles = StyleSheet.create({
  offer: { paddingHorizontal: spacing.spaceFive, paddingBottom: spacing.spaceSeven, backgroundColor: red800 },
  topRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  centred: { alignItems: 'center', marginTop: spacing.spaceFive },
  join: { marginBottom: spacing.spaceOne, letterSpacing: 1.28, color: white },
  firstLine: { marginTop: spacing.spaceFour, lineHeight: 20 },
  slogan: { textAlign: 'center', textTransform: 'uppercase', color: white },
  howToEarn: { width: '100%', height: 126, marginVertical: spacing.spaceFive },
  buttons: { rowGap: spacing.spaceFour },
});
