import type { PaymentMethods } from '#/foundation/paymentMethods';
import { DriverTipSection } from './DriverTipSection';
import { TipEtiquetteSection } from './TipEtiquetteSection';

export type TipSectionProps = {
  shouldShowEtiquite: boolean;
  /** Cents. */
  totalWithoutTip: number;
  tipPercentValues: string[] | null;
  selectedPaymentMethod: PaymentMethods;
  isCarryout: boolean;
};

/** Takes a tip where it can be paid with the order, and advises on it where it can't. */
export const TipSection = ({ shouldShowEtiquite, ...props }: TipSectionProps) =>
  shouldShowEtiquite ? <TipEtiquetteSection {...props} /> : <DriverTipSection {...props} />;
