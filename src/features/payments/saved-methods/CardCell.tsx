import type { SavedPaymentMethod } from 'payment-sdk';
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, { FadeIn, useAnimatedStyle, withTiming } from 'react-native-reanimated';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { FsClasses } from '#/foundation/reporting/fsClasses';
import { appCopy } from '#/foundation/texts/copy';
import { DownChevron } from '#/ui/icons/arrowsAndChevrons';
import { GiftCard } from '#/ui/icons/paymentMarks';
import { RadioButton } from '#/ui/RadioButton';
import { screenAlertShow } from '#/ui/screenAlert';
import { Typography } from '#/ui/Typography';
import { CreditCardIcon } from '../CreditCardIcon';
import { transformCardType } from '../creditCardNames';
import { methodCardStyle, ROW_HEIGHT } from './methodCardStyle';

type CardCellProps = {
  item: SavedPaymentMethod;
  /** Returns whether the method was deleted. */
  handleDelete: (paymentMethodId: string) => Promise<boolean>;
  fetchSavedPayments: () => Promise<void>;
  setDefaultPaymentMethod: (paymentMethodId: string) => Promise<void>;
};

const texts = appCopy.profile.savedPayments;

/** A saved method. A press shows its details and actions. */
export function CardCell({ item, handleDelete, fetchSavedPayments, setDefaultPaymentMethod }: CardCellProps) {
  const { paymentMethodId, cardType, lastFour = '' } = item;
  const [isExpanded, setIsExpanded] = useState(false);
  const [isDeleting, setIsDeleting] = useState(false);
  const [isChosen, setIsChosen] = useState(false);
  const isGiftCard = item.name?.toLowerCase().includes('gift card') ?? false;
  const expandedHeight = isGiftCard ? 128 : 190;
  const isPrimary = item.default || isChosen;
  const height = isDeleting ? 0 : isExpanded ? expandedHeight : ROW_HEIGHT;

  const card = useAnimatedStyle(() => ({
    height: withTiming(height),
    opacity: withTiming(isDeleting ? 0 : 1),
  }));
  const chevron = useAnimatedStyle(() => ({
    transform: [{ rotate: withTiming(isExpanded ? '180deg' : '0deg') }],
  }));

  const handleMakePrimary = async () => {
    if (isPrimary) return;
    // Updated immediately. The reloaded list shows whether it worked.
    setIsChosen(true);
    await setDefaultPaymentMethod(paymentMethodId);
    await fetchSavedPayments();
    setIsChosen(false);
  };

  const handleAnimateDelete = async () => {
    setIsDeleting(true);
    if (!(await handleDelete(paymentMethodId))) setIsDeleting(false);
  };

  const confirmDelete = () =>
    screenAlertShow({
      title: texts.deletePaymentMethod,
      subTitle: texts.deletePaymentMethodSubtitle,
      redButtonText: texts.delete,
      transparentButtonText: texts.cancel,
      shouldShowRedButton: true,
      shouldShowTransparentButton: true,
      onRedButtonPress: () => void handleAnimateDelete(),
    });

  return (
    <Animated.View style={[methodCardStyle.card, styles.card, card]}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`Details of the card ending in ${lastFour}${item.default ? ', primary' : ''}`}
        aria-expanded={isExpanded}
        onPress={() => setIsExpanded(!isExpanded)}
        style={methodCardStyle.head}
      >
        <View style={styles.method}>
          {isGiftCard ? (
            <GiftCard />
          ) : (
            cardType && <CreditCardIcon small name={transformCardType(cardType)} />
          )}
          <Typography.LargeParagraph fsClass={FsClasses.mask}>{`···· ${lastFour}`}</Typography.LargeParagraph>
          {item.default && (
            <Typography.HintTextAllCapsRegWeight style={styles.tag}>
              Primary
            </Typography.HintTextAllCapsRegWeight>
          )}
        </View>
        <Animated.View style={chevron}>
          <DownChevron width="18" />
        </Animated.View>
      </Pressable>
      {isExpanded && (
        <Animated.View entering={FadeIn.delay(30)}>
          {!isGiftCard && (
            <View style={styles.details}>
              <Detail
                label={texts.expirationDate}
                value={[item.expiryMonth, item.expiryYear].filter(Boolean).join('/')}
                isWide
              />
              <Detail label={texts.zipCode} value={item.postalCode} />
            </View>
          )}
          <View style={styles.divider} />
          <View style={styles.actions}>
            <Pressable
              accessibilityRole="radio"
              aria-checked={isPrimary}
              onPress={() => void handleMakePrimary()}
              style={styles.makePrimary}
            >
              <RadioButton checked={isPrimary} />
              <Typography.SmallParagraph>{texts.makePrimary}</Typography.SmallParagraph>
            </Pressable>
            <Pressable accessibilityRole="button" onPress={confirmDelete} hitSlop={spacing.spaceThree}>
              <Typography.SmallParagraphBold style={styles.delete}>
                {texts.delete}
              </Typography.SmallParagraphBold>
            </Pressable>
          </View>
        </Animated.View>
      )}
    </Animated.View>
  );
}

type DetailProps = { label: string; value?: string; isWide?: boolean };

function Detail({ label, value = '', isWide = false }: DetailProps) {
  return (
    <View style={{ flex: isWide ? 2 : 1 }}>
      <Typography.HintText style={styles.label}>{label}</Typography.HintText>
      <Typography.SmallParagraph fsClass={FsClasses.mask}>{value}</Typography.SmallParagraph>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { overflow: 'hidden' },
  method: { flexDirection: 'row', alignItems: 'center', columnGap: 12 },
  tag: {
    paddingHorizontal: spacing.spaceTwo,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: colors.neutral.black600,
  },
  details: { flexDirection: 'row', paddingBottom: spacing.spaceThree },
  label: { color: colors.neutral.black700 },
  divider: { height: 1, backgroundColor: colors.neutral.black200 },
  actions: { height: 62, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  makePrimary: { flexDirection: 'row', alignItems: 'center', columnGap: 12 },
  delete: { color: colors.primary.red700 },
});
