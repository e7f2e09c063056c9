import { View } from 'react-native';
import { Typography } from '#/ui/Typography';
import type { MenuHubProduct } from './menuHubRecords';

export type PizzaMenuHubListProps = { products: MenuHubProduct[]; testID: string };

export function PizzaMenuHubList({ products, testID }: PizzaMenuHubListProps) {
  return (
    <View testID={testID}>
      {products.map(({ key, name }) => (
        <Typography.LargeParagraphBold key={key}>{name}</Typography.LargeParagraphBold>
      ))}
    </View>
  );
}
