import { useAnalytics } from '#/analytics/useAnalytics';
import { MenuCardLean } from '#/features/product-cards/MenuCardLean';
import { MediumCardVariants, type MenuHubProduct } from '#/features/product-cards/menuHubRecords';
import { Navigators } from '#/foundation/settings/screenNames';
import { openScreen } from '#/navigation/navigationRef';
import { hubProductDestination } from '../hubProductDestination';
import { useDealsMenuSection } from '../useDealsMenuSection';

type MenuHubListItemProps = {
  product: MenuHubProduct;
  /** Its place in the section. */
  index: number;
  testID: string;
};

/** A row of a section of cards. */
export function MenuHubListItem(props: MenuHubListItemProps) {
  return props.product.parentCategoryID === 'deals' ? <DealRow {...props} /> : <ProductRow {...props} />;
}

function DealRow({ product, index, testID }: MenuHubListItemProps) {
  const { isBusy, onDealPress } = useDealsMenuSection(product, index);
  return <MenuCardLean {...cardOf(product)} loading={isBusy} onPress={onDealPress} testID={testID} />;
}

function ProductRow({ product, index, testID }: MenuHubListItemProps) {
  const { logSelectProduct } = useAnalytics();

  const openProduct = () => {
    // Wings are reported by their own screen.
    if (product.parentCategoryID !== 'wings') {
      void logSelectProduct(product, product.parentCategoryID, { index });
    }
    const destination = hubProductDestination(product);
    if (destination) openScreen(Navigators.MenuNavigator, destination.screen, destination.params);
  };

  return <MenuCardLean {...cardOf(product)} onPress={openProduct} testID={testID} />;
}

const cardOf = (product: MenuHubProduct) => ({
  product,
  variant: product.cardVariant || MediumCardVariants.MenuVarientOne,
  override: product.override,
});
