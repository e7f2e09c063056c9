import { StyleSheet, View } from 'react-native';
import { useKorvuAuth } from '#/features/account/session/useKorvuAuth';
import { colors } from '#/foundation/look/colors';
import { shadows } from '#/foundation/look/shadows';
import { appCopy } from '#/foundation/texts/copy';
import { testIds } from '#/foundation/texts/testIds';
import { useOneAtATime } from '#/state/useOneAtATime';
import { Button } from '#/ui/Button';
import { ButtonType } from '#/ui/ButtonType';
import { VellRewardsFilled } from '#/ui/icons/programmeArtwork';
import { Typography } from '#/ui/Typography';

const ids = testIds.menu.orderConfirmationActionSheet;

/** Tells guests how many points the order would have earned, and invites them to join. */
export function JoinVellRewardsPromoCard({ points }: { points?: number }) {
  const { createAccount } = useKorvuAuth();
  const { isRunning, run } = useOneAtATime();
  return (
    <View style={styles.card} testID={ids.vellRewardsContainer}>
      <VellRewardsFilled width={168} height={33} />
      <Typography.LargeParagraph style={styles.text}>
        {appCopy.menu.orderConfirmationActionSheet.vellRewardsPrompt.promoText}
      </Typography.LargeParagraph>
      {Boolean(points) && (
        <Typography.SmallParagraph style={[styles.text, styles.muted]}>
          {'You could have earned '}
          <Typography.SmallParagraphBold style={styles.muted} testID={ids.vellRewardsPoints}>
            {`+${points}`}
          </Typography.SmallParagraphBold>
          {' VellPoints'}
        </Typography.SmallParagraph>
      )}
      <View style={styles.button}>
        <Button
          buttonType={ButtonType.Primary}
          title="Join Now"
          loading={isRunning}
          onPress={() => void run(createAccount)}
          testID={ids.joinNowButton}
        />
      </View>
    </View>
  );
}

export default JoinVellRewardsPromoCard;

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    borderRadius: 10,
    paddingVertical: 24,
    paddingHorizontal: 34,
    backgroundColor: colors.neutralUtility.white,
    ...shadows.blackShadowSmall,
  },
  text: { marginTop: 12, textAlign: 'center' },
  muted: { color: colors.neutral.black800 },
  button: { width: '85%', marginTop: 24 },
});
