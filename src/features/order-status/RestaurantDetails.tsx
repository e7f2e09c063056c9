import type { Store } from 'client-core';
import { Pressable, View } from 'react-native';
import { callPhoneNumber } from '#/features/cart/callPhoneNumber';
import { addressText } from '#/foundation/texts/addressText';
import { appCopy } from '#/foundation/texts/copy';
import { testIds } from '#/foundation/texts/testIds';
import { BrevaroLogoColored } from '#/ui/icons/BrevaroLogoColored';
import { Spacer } from '#/ui/Spacer';
import { Typography } from '#/ui/Typography';
import { detailStyles } from './detailStyles';
import { Phone } from './Phone';

const ids = testIds.menu.orderConfirmationActionSheet;
const texts = appCopy.menu.orderConfirmationActionSheet.OrderDetailsSection;

/** The restaurant's address and phone number, and the order's number. */
export function RestaurantDetails({ storeData, orderNumber }: { storeData: Store; orderNumber: string }) {
  const { address1, city, state, postalCode, phoneNumber } = storeData;
  return (
    <View style={detailStyles.block}>
      <View style={detailStyles.row}>
        <BrevaroLogoColored />
        <Spacer width={10} />
        <Typography.SmallParagraph testID={ids.restaurantText}>{texts.restaurant}</Typography.SmallParagraph>
      </View>
      <Typography.HeadlineOneSemiBold style={detailStyles.line} testID={ids.restaurantAddressOneText}>
        {address1}
      </Typography.HeadlineOneSemiBold>
      <Typography.SmallParagraph
        style={[detailStyles.muted, detailStyles.line]}
        testID={ids.restaurantCityStateZipText}
      >
        {addressText(city, [state, postalCode])}
      </Typography.SmallParagraph>
      {Boolean(phoneNumber) && (
        <Pressable
          onPress={() => void callPhoneNumber(phoneNumber ?? '')}
          accessibilityRole="button"
          accessibilityLabel={`Call the restaurant, ${phoneNumber}`}
          hitSlop={8}
          testID={ids.restaurantPhoneNumber}
          style={[detailStyles.row, detailStyles.block]}
        >
          <Phone />
          <Spacer width={4} />
          <Typography.SmallParagraphSemiBold>{phoneNumber}</Typography.SmallParagraphSemiBold>
        </Pressable>
      )}
      {orderNumber !== '' && (
        <>
          <Typography.SmallParagraph style={detailStyles.line} testID={ids.confirmationText}>
            {texts.confirmation}
          </Typography.SmallParagraph>
          <Typography.SmallParagraph selectable style={detailStyles.muted} testID={ids.confirmationNumber}>
            {`#${orderNumber}`}
          </Typography.SmallParagraph>
        </>
      )}
    </View>
  );
}

export default RestaurantDetails;
