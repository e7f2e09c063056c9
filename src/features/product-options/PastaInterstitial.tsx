import { Modal, Pressable, StyleSheet } from 'react-native';
import { colors } from '#/foundation/colors';
import { appCopy } from '#/foundation/copy';
import { labels } from '#/foundation/labels';
import { spacing } from '#/foundation/spacing';
import { testIds } from '#/foundation/testIds';
import { CustomSpinner } from '#/ui/CustomSpinner';
import { QuantityPickerFooter } from '#/ui/QuantityPickerFooter';
import { Typography } from '#/ui/Typography';
import { DescriptionText } from './DescriptionText';
import { PastaUpgrade } from './PastaUpgrade';
import { type ProductPopupProps, useSubmitProduct } from './productPopup';
import { ProductSheet } from './ProductSheet';

export { DescriptionText };

/** A pasta's popup over a screen: its upgrade, and into the cart. */
export function PastaInterstitial(props: ProductPopupProps) {
  const { visible, close, item, selected, setSelected, modifiers } = props;
  const { price, quantity, setQuantity, isLoading, updateMode = false } = props;
  const ids = testIds.menu.pastaInterstitial;
  const submit = useSubmitProduct(props);

  return (
    <Modal visible={visible} transparent animationType="slide" onRequestClose={close}>
      <Pressable
        onPress={close}
        disabled={isLoading}
        accessibilityRole="button"
        accessibilityLabel={labels.commonComponents.closeButton}
        style={styles.backdrop}
      />
      {item?.id ? (
        <ProductSheet productId={item.id} onClose={close} testID={ids.pastaInterstitialContent}>
          <Typography.InterstitialTitle testID={ids.header}>{item.name}</Typography.InterstitialTitle>
          {Boolean(item.description) && <DescriptionText>{item.description}</DescriptionText>}
          <PastaUpgrade modifiers={modifiers} selected={selected} setSelected={setSelected} />
          <QuantityPickerFooter
            price={price * quantity}
            quantity={quantity}
            increment={() => setQuantity(quantity + 1)}
            decrement={() => setQuantity(Math.max(1, quantity - 1))}
            maxQuantity={10}
            loading={isLoading}
            disabled={isLoading}
            addToCart={() => void submit()}
            buttonText={updateMode ? appCopy.cartButton.updateCart : 'Add To Cart'}
          />
        </ProductSheet>
      ) : (
        <CustomSpinner size="large" style={styles.spinner} />
      )}
    </Modal>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, backgroundColor: colors.transparent.black700 },
  spinner: { padding: spacing.spaceTen },
});
