/*
 * Shows the quantity controls, alone and in the footer that adds to the cart. The pickers don't
 * count by themselves: Picker and Footer hold the quantity, pass it down and change it in the
 * callbacks. Held shows the two step buttons as pressed.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { GallerySection } from './GallerySection';
import { QuantityPicker } from '../QuantityPicker';
import { QuantityPickerFooter } from '../QuantityPickerFooter';
import { StepButton } from '../StepButton';
import { Held } from './Held';
import { Specimen } from './Specimen';

export const pickersSection: GallerySection = {
  name: 'Pickers',
  Specimens: () => (
    <>
      <Specimen name="QuantityPicker, and a wide one">
        <Picker />
        <Picker width={200} />
      </Specimen>
      <Specimen name="A step pressed" inRow>
        <Held>
          <StepButton step="minus" testID="HeldMinus" />
        </Held>
        <Held>
          <StepButton step="plus" testID="HeldPlus" />
        </Held>
      </Specimen>
      <Specimen name="QuantityPickerFooter: ready, loading, disabled, without a price">
        <View style={styles.footers}>
          <Footer price={1299} />
          <Footer price={1299} loading />
          <Footer price={1299} disabled />
          <Footer buttonText="Add to Deal" />
        </View>
      </Specimen>
    </>
  ),
};

/**
 * The quantity never falls below 1: at 1, a further decrement gives Math.max(1, 0), which is 1
 * again. There is no upper limit here.
 */
function Picker({ width }: { width?: number }) {
  const [quantity, setQuantity] = useState(1);
  return (
    <QuantityPicker
      value={quantity}
      width={width}
      incrementQuantity={() => setQuantity(quantity + 1)}
      decrementQuantity={() => setQuantity(Math.max(1, quantity - 1))}
    />
  );
}

type FooterProps = { price?: number; loading?: boolean; disabled?: boolean; buttonText?: string };

/**
 * Takes out the price of one item and passes on the total: 1299 at the starting quantity of 2
 * gives 2598, and one more gives 3897. Without a price, the && passes undefined on instead of NaN.
 */
function Footer({ price, ...props }: FooterProps) {
  const [quantity, setQuantity] = useState(2);
  return (
    <QuantityPickerFooter
      {...props}
      price={price && price * quantity}
      quantity={quantity}
      increment={() => setQuantity(quantity + 1)}
      decrement={() => setQuantity(Math.max(1, quantity - 1))}
      addToCart={() => {}}
    />
  );
}

/**
 * Undoes the side padding of Specimen, so the footers run from edge to edge.
 */
const styles = StyleSheet.create({ footers: { marginHorizontal: -24, gap: 24 } });
