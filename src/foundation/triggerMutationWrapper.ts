type MutationCallbacks<Data> = {
  onMutate?: () => void;
  onSuccess?: (data: Data) => void;
  /** Also called with anything that `onSuccess` throws. */
  onError?: (error: unknown) => void;
  onSettled?: () => void;
};

/** Waits for a mutation and calls the callbacks. Never rejects; errors only go to `onError`. */
export async function triggerMutationWrapper<Data>(
  mutation: { unwrap: () => Promise<Data> },
  { onMutate, onSuccess, onError, onSettled }: MutationCallbacks<Data> = {},
): Promise<void> {
  onMutate?.();
  try {
    const data = await mutation.unwrap();
    onSuccess?.(data);
  } catch (error) {
    onError?.(error);
  } finally {
    onSettled?.();
  }
}
