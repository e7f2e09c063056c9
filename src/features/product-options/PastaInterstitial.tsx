import { Pressable, StyleSheet } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { appCopy } from '#/foundation/texts/copy';
import { labels } from '#/foundation/texts/labels';
import { testIds } from '#/foundation/texts/testIds';
import { CustomSpinner } from '#/ui/CustomSpinner';
import { ScreenModal } from '#/ui/ScreenModal';
import { PastaUpgrade } from './PastaUpgrade';
import { ProductFooter } from './ProductFooter';
import type { ProductPopupProps } from './productPopup';
import { ProductSheet } from './ProductSheet';

/** The popup for choosing a pasta's upgrade and adding it to the cart. */
export function PastaInterstitial(props: ProductPopupProps) {
  const { visible, close, item, selected, setSelected, modifiers } = props;
  const { isLoading, updateMode } = props;
  const ids = testIds.menu.pastaInterstitial;

  return (
    <ScreenModal visible={visible} transparent animationType="slide" onRequestClose={close}>
      <Pressable
        onPress={close}
        disabled={isLoading}
        accessibilityRole="button"
        accessibilityLabel={labels.commonComponents.closeButton}
        style={styles.backdrop}
      />
      {item?.id ? (
        <ProductSheet
          productId={item.id}
          product={item}
          onClose={close}
          titleTestID={ids.header}
          testID={ids.pastaInterstitialContent}
        >
          <PastaUpgrade modifiers={modifiers} selected={selected} setSelected={setSelected} />
          <ProductFooter {...props} buttonText={updateMode ? appCopy.cartButton.updateCart : 'Add To Cart'} />
        </ProductSheet>
      ) : (
        <CustomSpinner size="large" style={styles.spinner} />
      )}
    </ScreenModal>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, backgroundColor: colors.transparent.black700 },
  spinner: { padding: spacing.spaceTen },
});
