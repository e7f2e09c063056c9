import { View } from 'react-native';
import { formatPrice } from '#/foundation/formatPrice';
import { Typography } from '#/ui/Typography';
import type { MenuHubProduct } from './menuHubRecords';

export type MenuHubListItemProps = { product: MenuHubProduct; index: number; testID: string };

export function MenuHubListItem({ product, testID }: MenuHubListItemProps) {
  return (
    <View testID={testID}>
      <Typography.LargeParagraphBold>{product.name}</Typography.LargeParagraphBold>
      <Typography.SmallParagraph>{formatPrice(product.price)}</Typography.SmallParagraph>
    </View>
  );
}
