import { View } from 'react-native';
import { Typography } from '#/ui/Typography';
import type { MenuHubProduct } from './menuHubRecords';

export type DrinksMenuHubListProps = { products: MenuHubProduct[]; testID: string };

export function DrinksMenuHubList({ products, testID }: DrinksMenuHubListProps) {
  return (
    <View testID={testID}>
      {products.map(({ key, name }) => (
        <Typography.LargeParagraphBold key={key}>{name}</Typography.LargeParagraphBold>
      ))}
    </View>
  );
}
