/*
 * Picks the card for a product by whether it has to be built first. Built products get one variant
 * and plain ones another, while items of other types show nothing.
 */
import { ItemTypes, type MenuProduct, OptionKeys } from 'client-core';
import { MenuCard, type MenuCardProps } from '#/features/product-cards/MenuCard';
import { HalfCardVariants } from '#/features/product-cards/menuHubRecords';
import { testIds } from '#/foundation/texts/testIds';

type LineupProductCardProps = Pick<MenuCardProps, 'onPress' | 'loading'> & { item: MenuProduct };

/** The card of a lineup product. It opens the product's builder or adds the product directly. */
export function LineupProductCard({ item, onPress, loading }: LineupProductCardProps) {
  const card = { product: item, onPress, testID: testIds.menu.lineupCard(item.name) };
  // Has no loading state, since a press opens another screen instead of adding to the cart.
  if (isBuilt(item)) return <MenuCard {...card} variant={HalfCardVariants.HalfCardVarientOne} />;
  if (item.type !== ItemTypes.PRODUCT) return null;
  return <MenuCard {...card} variant={HalfCardVariants.HalfCardVarientThree} loading={loading} />;
}

const builtTypes: ReadonlySet<string> = new Set([ItemTypes.PIZZA, ItemTypes.MELT, ItemTypes.WINGS]);

/**
 * Wings can also come as a plain product, recognised by a first option for the wing size.
 */
const isBuilt = ({ type, options }: MenuProduct) =>
  builtTypes.has(type) || (type === ItemTypes.PRODUCT && options[0]?.optionTypeCode === OptionKeys.wingSize);
