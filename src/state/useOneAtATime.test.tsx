import { act, renderHook } from '@testing-library/react-native';
import { useOneAtATime } from './useOneAtATime';

it('ignores repeated calls while the work is running, but not those with another id or after a failure', async () => {
  const { result } = renderHook(useOneAtATime);
  const started: string[] = [];
  const ends: (() => void)[] = [];
  const press = (id: string) => {
    const work = () => {
      started.push(id);
      return new Promise<void>((_resolve, reject) => ends.push(() => reject(new Error('no answer'))));
    };
    result.current.run(work, id).catch(() => undefined);
  };

  act(() => ['fries', 'fries', 'dip'].forEach(press));
  expect(started).toEqual(['fries', 'dip']);
  expect(result.current.running).toEqual(['fries', 'dip']);

  await act(async () => ends[0]?.());
  expect(result.current.running).toEqual(['dip']);
  act(() => press('fries'));
  expect(started).toEqual(['fries', 'dip', 'fries']);
});
