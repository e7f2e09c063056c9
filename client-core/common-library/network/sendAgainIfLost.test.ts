import type { RequestDescription } from './requestTypes';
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

test('a request is not sent again while its answer arrives on a slow line', async () => {
  jest.useFakeTimers();
  const send = jest.fn(async ({ onDownloadProgress }: RequestDescription) => {
    for (let part = 0; part < 4; part += 1) {
      await new Promise((resolve) => setTimeout(resolve, 3000));
      onDownloadProgress?.();
    }
    return { data: 'menu' };
  });
  const answer = sendAgainIfLost({ method: 'get' }, send);
  await jest.advanceTimersByTimeAsync(12_000);
  expect(await answer).toEqual({ data: 'menu' });
  expect(send).toHaveBeenCalledTimes(1);
});
