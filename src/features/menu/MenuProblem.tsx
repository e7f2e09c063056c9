import { BuilderProblem } from '#/features/builder-parts/BuilderProblem';
import { useGoBack } from '#/navigation/useGoBack';

/** Shown in place of a category when the menu fails to load. */
export function MenuProblem({ onRetry }: { onRetry: () => void }) {
  const { goBack } = useGoBack();
  return (
    <BuilderProblem
      title="The menu didn’t load"
      text="Please check your connection and try again"
      onRetry={onRetry}
      onLeave={goBack}
    />
  );
}
