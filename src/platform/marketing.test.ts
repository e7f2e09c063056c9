import Braze from '@braze/react-native-sdk';
// The phone's own: tests else run on the browser's.
import { getContentCards } from './marketing';

jest.mock('@braze/react-native-sdk', () => ({
  getContentCards: jest.fn(),
  getCachedContentCards: jest.fn(),
}));

test.each([
  ['refuses', () => Promise.reject(new Error('Offline'))],
  ['never answers', () => new Promise<never>(() => {})],
])('a service that %s leaves the last cards, less those dismissed since', async (_how, answer) => {
  jest.useFakeTimers();
  jest.mocked(Braze.getContentCards).mockImplementation(answer);
  const last = [{ id: 'news' }, { id: 'old', dismissed: true }] as Braze.ContentCard[];
  jest.mocked(Braze.getCachedContentCards).mockResolvedValue(last);
  const cards = getContentCards();
  await jest.advanceTimersByTimeAsync(3000);
  expect(await cards).toEqual([{ id: 'news' }]);
});
