/*
 * Tells members their points balance, its expiry date and the rewards on offer; guests are
 * refused.
 */
import { memberOf } from './customers';
import type { RouteTable } from '../http/routes';
import { promotions } from '../rules/promotions';

export const loyaltyRoutes: RouteTable = {
  'GET /loyalty-gateway/v1/account/points': (call) => {
    const { points, pointsExpireInDays = 182 } = memberOf(call);
    // The expiry counts from the world's clock, 182 days ahead unless the customer has another
    // value. The reply keeps the first ten characters, which are the UTC date.
    const expiry = new Date(call.world.now().getTime() + pointsExpireInDays * 86_400_000);
    return { current_value: points, expiring_value_date: expiry.toISOString().slice(0, 10) };
  },

  'GET /loyalty-gateway/v1/account/rewards': (call) => {
    // Called for its refusal alone, as the list is the same for all members.
    memberOf(call);
    // Returning an empty array drops the promotions that have no reward.
    return promotions.flatMap(({ reward }) =>
      reward
        ? {
            loyalty_reward_id: reward.id,
            title: reward.title,
            description: reward.description,
            image_url: `${call.origin}/AppResources/asset/mobile/staging/${reward.picture}.png`,
            metric_value: reward.points,
          }
        : [],
    );
  },
};
