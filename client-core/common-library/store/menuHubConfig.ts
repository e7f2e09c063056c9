import { Categories } from '../model/domainEnums';
import { hostSettings } from '../network/settings';

/** How the menu hub is arranged; also the content of the remote file "coreConfig.json". */
export type MenuHubConfig = {
  categorySortOrder: string[];
  /** By category id: how many products the hub features, and which come first (deals by marketing code). */
  featuredCategoryProducts: Record<string, { count: number; products: string[] }>;
  featuredProducts: string[];
  /** Rewards that guests are shown, priced in loyalty points. Some remote files lack them. */
  rewardsTeasers?: RewardsTeaser[];
  version: string;
};

export type RewardsTeaser = { id: string; imageUrl: string; name: string; pointValue: number };

const tiles = `${hostSettings.assets()}/AppResources/assets/rewards`;

export const defaultMenuHubConfig: MenuHubConfig = {
  categorySortOrder: [
    Categories.DEALS,
    Categories.PIZZA,
    Categories.WINGS,
    Categories.DIPS,
    Categories.SIDES,
    Categories.PASTA,
    Categories.SANDWICHES,
    Categories.DESSERTS,
    Categories.SALADS,
    Categories.SOUPS,
    Categories.DRINKS,
    Categories.QORZO,
    Categories.LINEUP,
    Categories.MELTS,
    Categories.PARTYOFONE,
  ],
  featuredCategoryProducts: {
    deals: { count: 2, products: ['SCL1T', 'BIGTABLORA'] },
    desserts: { count: 2, products: [] },
    dips: { count: 2, products: [] },
    drinks: { count: 6, products: [] },
    lineup: { count: 0, products: [] },
    melts: { count: 0, products: [] },
    partyofone: { count: 0, products: [] },
    pasta: { count: 2, products: [] },
    pizza: { count: 5, products: ['10495~P^B', '11131~P^B', '11130~P^B', '10073~P^ML', '11133~P^S'] },
    qorzo: { count: 2, products: [] },
    salads: { count: 2, products: [] },
    sandwiches: { count: 2, products: [] },
    sides: { count: 3, products: [] },
    soups: { count: 2, products: [] },
    wings: { count: 0, products: [] },
  },
  featuredProducts: ['MELTSALL'],
  rewardsTeasers: [
    { id: 'breadsticks', name: 'Breadsticks', pointValue: 75, imageUrl: `${tiles}/breadsticks.png` },
    { id: 'eightWings', name: '8 Boneless Wings', pointValue: 125, imageUrl: `${tiles}/favorites.png` },
    { id: 'cinnamonRolls', name: 'Cinnamon Rolls', pointValue: 150, imageUrl: `${tiles}/cinnamon-rolls.png` },
    {
      id: 'mediumPizza',
      name: 'Medium 2-Topping Pizza',
      pointValue: 250,
      imageUrl: `${tiles}/favorites.png`,
    },
    { id: 'anyPizza', name: 'Large Any Pizza', pointValue: 300, imageUrl: `${tiles}/any-pizza.png` },
  ],
  version: '1.0.0',
};
