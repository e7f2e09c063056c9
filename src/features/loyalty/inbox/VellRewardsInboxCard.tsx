import { StyleSheet, View } from 'react-native';
import type { BrazeClassicContentCard } from '#/features/marketing/brazeContentCard';
import { updateContentCards } from '#/features/marketing/brazeSlice';
import { colors } from '#/foundation/look/colors';
import { images } from '#/foundation/look/images';
import { shadows } from '#/foundation/look/shadows';
import { spacing } from '#/foundation/look/spacing';
import { RemoteImage } from '#/platform/remoteImage';
import { useCustomDispatch } from '#/state/storeHooks';
import { Button } from '#/ui/Button';
import { ButtonType } from '#/ui/ButtonType';
import { Spacer } from '#/ui/Spacer';
import { Typography } from '#/ui/Typography';
import { DismissButton } from './DismissButton';
import { useOpenMessage } from './useOpenMessage';

type VellRewardsInboxCardProps = {
  card: BrazeClassicContentCard;
  /** A message is being dismissed. */
  disabled: boolean;
};

export function VellRewardsInboxCard({ card, disabled }: VellRewardsInboxCardProps) {
  const dispatch = useCustomDispatch();
  const { isOpening, openMessage } = useOpenMessage(card);
  const { title, cardDescription, image, url, extras } = card;
  return (
    <View style={styles.card} testID={title}>
      <RemoteImage
        source={image ? { uri: image } : images.BannerPlaceholder}
        placeholder={images.BannerPlaceholder}
        placeholderContentFit="cover"
        contentFit="cover"
        style={styles.picture}
        accessibilityIgnoresInvertColors
      />
      <View style={styles.panel}>
        <Typography.HeadlineOneSemiBold>{title}</Typography.HeadlineOneSemiBold>
        <Spacer height={spacing.spaceTwo} />
        <Typography.SmallParagraph>{cardDescription}</Typography.SmallParagraph>
        {url && (
          <Button
            smallHeight
            buttonType={ButtonType.Primary}
            // A blank keeps the height of a button that has no text.
            title={extras.button_text || ' '}
            onPress={() => void openMessage(url)}
            loading={isOpening}
            disabled={disabled}
            containerStyle={styles.action}
            accessibilityLabel={extras.button_text || title}
            testID={extras.button_text}
          />
        )}
      </View>
      <DismissButton disabled={disabled} onPress={() => dispatch(updateContentCards(card))} />
    </View>
  );
}

const cornerRadius = 10;

const styles = StyleSheet.create({
  card: { paddingHorizontal: spacing.spaceFive },
  picture: {
    width: '100%',
    height: 200,
    borderTopLeftRadius: cornerRadius,
    borderTopRightRadius: cornerRadius,
  },
  panel: {
    padding: spacing.spaceFive,
    borderBottomLeftRadius: cornerRadius,
    borderBottomRightRadius: cornerRadius,
    backgroundColor: colors.neutralUtility.white,
    ...shadows.blackShadow,
  },
  action: { marginTop: spacing.spaceFive },
});
