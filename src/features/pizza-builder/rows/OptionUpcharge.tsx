import { UpchargeView } from '#/ui/UpchargeView';

/** "+$2", "+$2.50", or nothing where a choice costs no more. */
export const OptionUpcharge = ({ cents = 0, testID }: { cents?: number; testID: string }) =>
  cents > 0 && <UpchargeView upchargePrice={cents} removeDecimal={cents % 100 === 0} testID={testID} />;
