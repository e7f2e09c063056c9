import { QuantityPickerFooter } from '#/ui/QuantityPickerFooter';
import { type Submission, useSubmitProduct } from './productPopup';

type ProductFooterProps = Submission & {
  /** Of one, in cents. */
  price: number;
  isLoading: boolean;
  buttonText: string;
};

/** How many of the product, and into the cart. */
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
