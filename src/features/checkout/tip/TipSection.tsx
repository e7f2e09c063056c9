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

/** The options for a tip, or advice on tipping if it can't be paid with the order. */
export const TipSection = ({ shouldShowEtiquite, ...props }: TipSectionProps) =>
  shouldShowEtiquite ? <TipEtiquetteSection {...props} /> : <DriverTipSection {...props} />;
