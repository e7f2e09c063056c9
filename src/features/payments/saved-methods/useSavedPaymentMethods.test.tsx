import { act } from '@testing-library/react-native';
import type { PaymentSessionHandle, SavedPaymentMethod } from 'payment-sdk';
import { useSavedPaymentMethods } from './useSavedPaymentMethods';
import { runInMenu } from '../../../../tests/support/runInMenu';

type Answer = () => void;

/** Simulates the account at the payment service. The test releases its replies in any order. */
function holdAccount(ids: string[], primary?: string) {
  let methods: SavedPaymentMethod[] = ids.map((id) => ({
    paymentMethodId: id,
    lastFour: id,
    default: id === primary,
  }));
  const answers: Answer[] = [];
  const choices: string[] = [];
  const later = <Value,>(value: Value) => new Promise<Value>((resolve) => answers.push(() => resolve(value)));
  const session: Partial<PaymentSessionHandle> = {
    getSavedPaymentMethods: () => later(methods),
    setDefaultSavedPaymentMethod: (id) => {
      choices.push(id);
      return later(undefined);
    },
    deleteSavedPaymentMethod: (id) => {
      const method = methods.find(({ paymentMethodId }) => paymentMethodId === id);
      if (id !== 'kept') methods = methods.filter((other) => other !== method);
      return later(id === 'kept' ? undefined : method);
    },
  };
  /** Releases one reply, or all of them including follow-up requests. */
  const release = async (place?: number) => {
    const next = place === undefined ? answers.splice(0) : answers.splice(place, 1);
    await act(async () => next.forEach((answer) => answer()));
    if (place === undefined && answers.length > 0) await release();
  };
  return { session: session as PaymentSessionHandle, release, choices };
}

async function openList(account: ReturnType<typeof holdAccount>) {
  const screen = runInMenu(useSavedPaymentMethods);
  await act(async () => screen.current.view.onInit(account.session));
  return screen;
}

const shown = ({ current }: Awaited<ReturnType<typeof openList>>) =>
  current.data.map(({ paymentMethodId }) => paymentMethodId);

test('two methods can be deleted at the same time, and one that the service keeps reappears', async () => {
  const account = holdAccount(['a', 'b', 'kept', 'c'], 'c');
  const screen = await openList(account);
  await account.release();

  let outcomes: Promise<boolean[]> | undefined;
  await act(async () => {
    void screen.current.fetchSavedPayments();
    outcomes = Promise.all(['a', 'b', 'kept'].map((id) => screen.current.handleDelete(id)));
  });
  // The list was requested before the deletions, but arrives after them.
  for (const place of [2, 1, 0]) await account.release(place);
  expect(shown(screen)).toEqual(['kept', 'c']);
  await account.release();
  expect(await outcomes).toEqual([true, true, false]);
  expect(shown(screen)).toEqual(['kept', 'c']);
});

test('without a primary method, the first one is made primary, but only tried once', async () => {
  const account = holdAccount(['a', 'b']);
  const screen = await openList(account);
  await account.release();
  await act(async () => void screen.current.fetchSavedPayments());
  await account.release();
  expect(account.choices).toEqual(['a']);

  await act(async () => void screen.current.handleDelete('a'));
  await account.release();
  expect(account.choices).toEqual(['a', 'b']);
});

test('an error is shown until a list has loaded, and does not hide an existing list', async () => {
  const account = holdAccount(['a'], 'a');
  const screen = await openList(account);
  act(() => screen.current.view.onError(new Error('refused')));
  expect(screen.current).toMatchObject({ isLoading: false, isUnknown: true });
  await account.release();
  act(() => screen.current.view.onError(new Error('refused')));
  expect(screen.current).toMatchObject({ isLoading: false, isUnknown: false, data: [{ lastFour: 'a' }] });
});
