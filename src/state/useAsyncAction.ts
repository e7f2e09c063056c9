import { useState } from 'react';

/** Runs an action and keeps track of its state. `fireAction` never rejects; failures end up in `error`. */
export function useAsyncAction<Result>(action: () => Promise<Result>, initiallyLoading = false) {
  const [loading, setLoading] = useState(initiallyLoading);
  const [error, setError] = useState<string | null>(null);
  const [result, setResult] = useState<Result | null>(null);

  const fireAction = async (): Promise<Result | undefined> => {
    setLoading(true);
    setError(null);
    try {
      const outcome = await action();
      setResult(outcome);
      return outcome;
    } catch (thrown) {
      setError(thrown instanceof Error ? thrown.message : JSON.stringify(thrown));
      return undefined;
    } finally {
      setLoading(false);
    }
  };

  return { loading, error, result, fireAction, resetError: () => setError(null) };
}
