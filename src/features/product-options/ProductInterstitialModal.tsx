/*
 * Shows one product in a popup and lets the customer choose its options and add it to the cart.
 * The route supplies the id and category, useProductToShow fetches the product, and skeletons fill
 * the sheet until it arrives. Only then is Choices mounted, so useHandleProduct begins with a real
 * product. That hook owns the choices, quantity and price, and both the option rows and the footer
 * are fed from it.
 */
import { useRoute } from '@react-navigation/native';
import { Categories, type MenuProduct } from 'client-core';
import { StyleSheet, View } from 'react-native';
import { InterstitialModalSkeletonLoader } from '#/features/builder-parts/InterstitialModalSkeletonLoader';
import { PopupScreen } from '#/features/builder-parts/PopupScreen';
import { convertNutritionToString } from '#/foundation/products/nutritionText';
import { appCopy } from '#/foundation/texts/copy';
import type { RouteOf } from '#/navigation/routes';
import { useGoBack } from '#/navigation/useGoBack';
import { PizzaInterstitialFooterSkeletonLoaders } from '#/ui/skeletons/PizzaInterstitialFooterSkeletonLoaders';
import { DescriptionText } from './DescriptionText';
import { choicesByGroup, rowGroups } from './optionChoices';
import { PastaUpgrade } from './PastaUpgrade';
import { ProductFooter } from './ProductFooter';
import { ProductOptions } from './ProductOptions';
import { ProductSheet } from './ProductSheet';
import { useHandleProduct } from './useHandleProduct';
import { useProductToShow } from './useProductToShow';

/** The popup for adding a product given by its id. */
export function ProductIntersitialModal() {
  const { productId, category, onClose } = useRoute<RouteOf<'ProductInterstitialModal'>>().params;
  const { goBack } = useGoBack();
  // A failed load gets plain goBack, so onClose isn't called in that case.
  const product = useProductToShow({ id: productId, category }, goBack);

  // Tells the opener first and then leaves the screen. The popup, the sheet and the footer share
  // it, so each way out through them runs onClose.
  const close = () => {
    onClose?.();
    goBack();
  };

  return (
    <PopupScreen onClose={close}>
      <ProductSheet productId={productId} product={product} onClose={close} pictureTestID="productImage">
        {product ? (
          <Choices product={product} category={category} close={close} />
        ) : (
          <View style={styles.loading}>
            <InterstitialModalSkeletonLoader />
            <PizzaInterstitialFooterSkeletonLoaders edges={['top', 'bottom', 'left', 'right']} />
          </View>
        )}
      </ProductSheet>
    </PopupScreen>
  );
}

type ChoicesProps = { product: MenuProduct; category: string; close: () => void };

function Choices({ product, category, close }: ChoicesProps) {
  // The hook filters out choices that the chosen size excludes when the flag is on, so selected
  // here can be shorter than what was last passed to setSelected.
  const choice = useHandleProduct(product, category);
  const { selected, setSelected } = choice;
  // Usually the product's own groups. For fries with seasonings each size becomes a group, so the
  // rows below list seasonings by size.
  const groups = rowGroups(product, choice.modifiers);
  // Options without nutrition add nothing, so the list can be empty and the text is then left out.
  const nutrition = selected.flatMap((option) => option.nutrition ?? []).map(convertNutritionToString);

  return (
    <>
      {category === Categories.PASTA ? (
        <PastaUpgrade modifiers={groups} selected={selected} setSelected={setSelected} />
      ) : (
        <>
          {nutrition.length > 0 && <DescriptionText>{nutrition.join(' ')}</DescriptionText>}
          <ProductOptions
            product={product}
            modifiers={groups}
            modifiersByParentModId={choicesByGroup(groups)}
            selected={selected}
            setSelected={setSelected}
          />
        </>
      )}
      <ProductFooter
        {...choice}
        visible
        item={product}
        close={close}
        handleUpdateCart={choice.handleAddItemToCart}
        isLoading={choice.isAddToCartLoading}
        buttonText={appCopy.cartButton.addToCart}
      />
    </>
  );
}

const styles = StyleSheet.create({
  loading: { width: '100%', height: 330, paddingTop: 115, alignItems: 'center' },
});
