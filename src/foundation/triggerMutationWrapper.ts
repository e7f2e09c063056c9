type MutationCallbacks<Data> = {
  onMutate?: () => void;
  onSuccess?: (data: Data) => void;
  /** Also takes what `onSuccess` throws. */
  onError?: (error: unknown) => void;
  onSettled?: () => void;
};

/** Sees a started mutation through. Its failure goes to `onError` and no further. */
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
