import { Typography } from '#/ui/Typography';

/** Holds the place of changing a saved method; nothing leads here yet. */
export const EditPaymentMethodModal = () => (
  <Typography.LargeParagraph>EditPaymentMethodModal</Typography.LargeParagraph>
);
