import Braze from '@braze/react-native-sdk';
// Tests the phone's module, because tests otherwise use the browser's.
import { changeUser, getContentCards } from './marketing';

jest.mock('@braze/react-native-sdk', () => ({
  changeUser: jest.fn(),
  getUserId: (callback: (error: unknown, id: string) => void) => callback(null, 'current'),
  getContentCards: jest.fn(),
  getCachedContentCards: jest.fn(),
}));

test('cards that do not load are replaced by the cached ones, but never by those of another customer', async () => {
  jest.useFakeTimers();
  const cards = [{ id: 'news' }, { id: 'old', dismissed: true }] as Braze.ContentCard[];
  const load = jest.mocked(Braze.getContentCards).mockResolvedValueOnce(cards);
  jest.mocked(Braze.getCachedContentCards).mockResolvedValue(cards);
  await getContentCards();
  await changeUser('current');

  load.mockReturnValueOnce(new Promise(() => {}));
  const late = getContentCards();
  await jest.advanceTimersByTimeAsync(3000);
  expect(await late).toEqual([{ id: 'news' }]);

  await changeUser('next');
  load.mockRejectedValueOnce(new Error('Offline'));
  await expect(getContentCards()).rejects.toThrow('Offline');
});
