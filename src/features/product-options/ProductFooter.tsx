import { QuantityPickerFooter } from '#/ui/QuantityPickerFooter';
import { type Submission, useSubmitProduct } from './productPopup';

type ProductFooterProps = Submission & {
  /** The price of one, in cents. */
  price: number;
  isLoading: boolean;
  buttonText: string;
};

/** The footer of a product popup, with the quantity and the button that adds to the cart. */
export function ProductFooter({ price, isLoading, buttonText, ...submission }: ProductFooterProps) {
  const { quantity, setQuantity } = submission;
  const submit = useSubmitProduct(submission);
  return (
    <QuantityPickerFooter
      price={price * quantity}
      quantity={quantity}
      increment={() => setQuantity(quantity + 1)}
      decrement={() => setQuantity(Math.max(1, quantity - 1))}
      maxQuantity={10}
      loading={isLoading}
      addToCart={() => void submit()}
      buttonText={buttonText}
    />
  );
}
