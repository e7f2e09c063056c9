import { Typography } from '#/ui/Typography';

/** Placeholder for changing a saved method. Nothing opens it yet. */
export const EditPaymentMethodModal = () => (
  <Typography.LargeParagraph>EditPaymentMethodModal</Typography.LargeParagraph>
);
