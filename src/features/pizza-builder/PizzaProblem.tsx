import { ProblemBlock } from '#/features/builder-parts/BuilderProblem';
import { appCopy } from '#/foundation/texts/copy';
import { plainText } from '#/foundation/texts/plainText';

type PizzaProblemProps = {
  /** Of a pizza that is sold out in every size. Without it, the pizza hasn't loaded. */
  soldOutName?: string;
  isRetrying: boolean;
  onRetry: () => void;
  onLeave: () => void;
};

/** Says why a pizza can't be built. */
export const PizzaProblem = ({ soldOutName, onLeave, ...retry }: PizzaProblemProps) =>
  soldOutName ? (
    <ProblemBlock
      title={`${plainText(soldOutName)} is sold out`}
      text={appCopy.menu.pizza.oosToastSubtitle}
      onLeave={onLeave}
    />
  ) : (
    <ProblemBlock
      {...retry}
      title="This pizza didn’t load"
      text="Please check your connection and try again"
      onLeave={onLeave}
    />
  );
