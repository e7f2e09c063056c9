import { triggerMutationWrapper } from './triggerMutationWrapper';

const fails = (message: string) => () => {
  throw new Error(message);
};

test.each([
  ['a reply', async () => 'data', undefined, ['mutate', 'success data', 'settled']],
  ['a failure', async () => fails('refused')(), undefined, ['mutate', 'error refused', 'settled']],
  ['a success handler that throws', async () => 'data', fails('late'), ['mutate', 'error late', 'settled']],
])('%s runs the callbacks in order and never rejects', async (_name, unwrap, onSuccess, expected) => {
  const calls: string[] = [];
  await triggerMutationWrapper<string>(
    { unwrap },
    {
      onMutate: () => calls.push('mutate'),
      onSuccess: onSuccess ?? ((data) => calls.push(`success ${data}`)),
      onError: (error) => calls.push(`error ${error instanceof Error ? error.message : ''}`),
      onSettled: () => calls.push('settled'),
    },
  );
  expect(calls).toEqual(expected);
});

test('the wrapper also waits without a success handler', async () => {
  const calls: string[] = [];
  const callbacks = { onError: () => calls.push('error'), onSettled: () => calls.push('settled') };
  await triggerMutationWrapper({ unwrap: async () => fails('refused')() }, callbacks);
  expect(calls).toEqual(['error', 'settled']);
});

test('the wrapper does not reject without an error handler', async () => {
  await expect(triggerMutationWrapper({ unwrap: async () => fails('refused')() })).resolves.toBeUndefined();
});
