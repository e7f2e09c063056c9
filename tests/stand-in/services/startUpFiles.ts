/*
 * Serves the configuration, flags and product lists for the app's start. The deals and the reward
 * teasers are derived from the shared menu and promotion rules on each request, so they follow
 * changes there, while the rest is fixed.
 */
import type { MenuHubConfig } from 'client-core';
import { demoMember } from '../demoMember';
import type { Call, RouteTable } from '../http/routes';
import { promotions } from '../rules/promotions';
import { storeMenu } from '../rules/storeMenu';

/** What the app fetches while it starts. */
export const startUpRoutes: RouteTable = {
  'GET /AppResources/assets/core/:environment/coreConfig.json': coreConfig,
  'GET /AppResources/asset/mobile/staging/flagsByUserId.json': () => ({
    show_saved_payments: [demoMember.id],
  }),
  'GET /:folder/newProducts.json': () => ({ ids: ['CLSS010WS|PROD911CB', 'CLSS001P|PROD107PL'] }),
  'GET /:folder/quickAddDeals.json': () => ({ ids: dealsWithoutChoices() }),
};

/** Deals with only one variant for each step. */
function dealsWithoutChoices(): string[] {
  // A deal counts only if each of its choice codes is found with exactly one variant. An unknown
  // code gives undefined, which isn't 1, and so excludes the deal.
  const { document, choices } = storeMenu('311016');
  return document.bundles
    .filter((bundle) =>
      bundle.choices.every(({ choiceCode }) => choices.get(choiceCode)?.variants.length === 1),
    )
    .map((bundle) => bundle.bundleCode);
}

/**
 * Promotions without a reward, or whose reward costs no points, become an empty array, which
 * `flatMap` drops. Picture addresses use the origin of the request, so they work on any port.
 */
function coreConfig({ origin }: Call): MenuHubConfig {
  return {
    version: '1.0.0',
    categorySortOrder: [
      'deals',
      'pizza',
      'wings',
      'dips',
      'sides',
      'pasta',
      'sandwiches',
      'desserts',
      'drinks',
    ],
    featuredCategoryProducts: {},
    featuredProducts: [],
    rewardsTeasers: promotions.flatMap(({ name, reward }) =>
      reward?.points
        ? {
            id: reward.id,
            imageUrl: `${origin}/AppResources/asset/mobile/staging/${reward.picture}.png`,
            name,
            pointValue: reward.points,
          }
        : [],
    ),
  };
}
