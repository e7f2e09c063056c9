import { ProblemBlock } from '#/features/builder-parts/BuilderProblem';
import { appCopy } from '#/foundation/texts/copy';
import { plainText } from '#/foundation/texts/plainText';

type PizzaProblemProps = {
  /** The name of a pizza that is sold out in every size. If absent, the pizza failed to load. */
  soldOutName?: string;
  isRetrying: boolean;
  onRetry: () => void;
  onLeave: () => void;
};

/** Explains why a pizza can't be built. */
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
