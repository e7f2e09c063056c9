import { HalfCardVariants } from '../menuHubRecords';

type Elements = {
  description?: true;
  nutrition?: true;
  price?: true;
  /** The product's upcharge, if the caller sets one. */
  upcharge?: true;
  getStarted?: true;
  info?: true;
  /** The row of controls below. */
  controls?: 'cart' | 'deal';
  /** The whole card can be pressed. */
  isButton?: true;
};

const picker = { nutrition: true, price: true, info: true, controls: 'cart' } as const;

/** What a half card shows and does, by variant. */
export const halfCardElements: Readonly<Record<HalfCardVariants, Elements>> = {
  [HalfCardVariants.HalfCardVarientOne]: { description: true, price: true, isButton: true },
  [HalfCardVariants.HalfCardVarientTwo]: { description: true, upcharge: true, isButton: true },
  [HalfCardVariants.HalfCardVarientThree]: picker,
  [HalfCardVariants.HalfCardVarientFour]: picker,
  [HalfCardVariants.HalfCardVarientFive]: { description: true, price: true, getStarted: true },
  [HalfCardVariants.HalfCardVarientDeal]: { nutrition: true, upcharge: true, info: true, controls: 'deal' },
};
