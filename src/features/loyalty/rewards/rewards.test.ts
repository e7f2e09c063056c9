import { renderHook } from '@testing-library/react-native';
import type { LoyaltyReward } from 'client-core';
import { DateTime } from 'luxon';
import { recorded } from '#/platform/browser/recorded';
import { pointsFontSize } from './pointsFontSize';
import { rewardProgress } from './rewardProgress';
import { useRewardsInfo } from './useRewardsInfo';
import { useVellRewardsExpirationDetails } from './useVellRewardsExpirationDetails';

test.each([
  // The service's order decides which reward is next, and how rewards with the same price are sorted.
  { points: 125, redeemable: ['free', 'dip', 'wings'], next: 'pizza', upcoming: ['soda'] },
  { points: 0, redeemable: ['free'], next: 'wings', upcoming: ['pizza', 'dip', 'soda'] },
  { points: 300, redeemable: ['free', 'dip', 'wings', 'soda', 'pizza'], next: undefined, upcoming: [] },
  // The cart uses more points than are left after some have expired.
  { points: -50, redeemable: [], next: 'wings', upcoming: ['pizza', 'free', 'dip', 'soda'] },
])(
  'with $points points, $redeemable can be redeemed and $next is next',
  ({ points, redeemable, next, upcoming }) => {
    const rewards = [
      reward('wings', 125),
      reward('pizza', 300),
      reward('free', 0),
      reward('dip', 75),
      reward('soda', 150),
    ];
    const info = useRewardsInfo({ finalAvailablePoints: points, rewards });
    const ids = (list?: LoyaltyReward[]) => list?.map(({ loyaltyRewardId }) => loyaltyRewardId);
    expect([
      ids(info?.redeemableRewards),
      info?.upNextReward?.loyaltyRewardId,
      ids(info?.upcomingRewards),
    ]).toEqual([redeemable, next, upcoming]);
  },
);

test('the progress bar is never less than empty or more than full', () => {
  expect([
    rewardProgress(50, 75),
    rewardProgress(-250, 75),
    rewardProgress(90, 75),
    rewardProgress(0, 0),
  ]).toEqual([2 / 3, 0, 1, 0]);
});

test.each([
  [100_000, 64, 45],
  [100_001, 52, 30],
  [1_000_000, 52, 30],
  [1_000_001, 42, 30],
])('%i points are written in %i, on a small screen in %i', (points, wide, small) => {
  expect([pointsFontSize(points, 321), pointsFontSize(points, 320)]).toEqual([wide, small]);
});

test('expired points do not count, but with an unreadable date all do', () => {
  const inDays = (days: number) => DateTime.now().plus({ days }).toFormat('yyyy-MM-dd');
  const detailsFor = (expirationDate?: string) =>
    renderHook(() => useVellRewardsExpirationDetails({ availablePoints: 260, expirationDate })).result
      .current;
  expect(detailsFor(inDays(11)).message).toBe('10 days until all your points expire!');
  expect(detailsFor(inDays(-1))).toEqual({ expired: true, finalAvailablePoints: 0 });

  const wholeBalance = { expired: false, finalAvailablePoints: 260 };
  expect(detailsFor()).toEqual(wholeBalance);
  const isReported = () => recorded.some(({ args: [told] }) => String(told).includes('31.12.2026'));
  expect(isReported()).toBe(false);
  expect(detailsFor('31.12.2026')).toEqual(wholeBalance);
  expect(isReported()).toBe(true);
});

function reward(loyaltyRewardId: string, metricValue: number): LoyaltyReward {
  return { loyaltyRewardId, metricValue, title: '', description: '', imageUrl: '' };
}
