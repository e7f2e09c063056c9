import type { OrderStatusAddress } from 'client-core';
import { View } from 'react-native';
import { addressText } from '#/foundation/texts/addressText';
import { appCopy } from '#/foundation/texts/copy';
import { testIds } from '#/foundation/texts/testIds';
import { Typography } from '#/ui/Typography';
import { detailStyles } from './detailStyles';

const ids = testIds.menu.orderConfirmationActionSheet;

export function DeliverToDetails({ deliveryAddress }: { deliveryAddress: OrderStatusAddress }) {
  const { address1, address2, city, state, zipCode } = deliveryAddress;
  return (
    <View style={detailStyles.block}>
      <Typography.SmallParagraph style={detailStyles.line} testID={ids.deliveringToText}>
        {appCopy.menu.orderConfirmationActionSheet.OrderDetailsSection.deliveringTo}
      </Typography.SmallParagraph>
      <Typography.HeadlineOneSemiBold style={detailStyles.line} testID={ids.deliveringToAddressOneText}>
        {addressText([address1, address2 && `${address2},`])}
      </Typography.HeadlineOneSemiBold>
      <Typography.SmallParagraph style={detailStyles.muted} testID={ids.deliveringToCityStateZipText}>
        {addressText(city, [state, zipCode])}
      </Typography.SmallParagraph>
    </View>
  );
}

export default DeliverToDetails;
