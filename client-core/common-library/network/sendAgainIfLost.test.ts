import { sendAgainIfLost } from './sendAgainIfLost';

test('a request that was sent again only fails if both fail', async () => {
  jest.useFakeTimers();
  const failure = { error: 'Cut off' };
  const answers = [failure, { data: 'menu' }, failure, failure];
  const send = () =>
    new Promise<{ data: string } | { error: string }>((resolve) => {
      setTimeout(() => resolve(answers.shift() ?? failure), 6000);
    });
  const ask = async () => {
    const answer = sendAgainIfLost({ method: 'get' }, send);
    await jest.advanceTimersByTimeAsync(11_000);
    return answer;
  };
  expect(await ask()).toEqual({ data: 'menu' });
  expect(await ask()).toEqual(failure);
});
