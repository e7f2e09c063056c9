import { type DealStep, ItemTypes, type MenuModifier, type ModifierGroup } from 'client-core';
import type { BuilderSection } from '#/features/pizza-builder/builderSection';

/** What the button of a builder does with what was built. */
export const UpdateModes = {
  addToCart: 'addToCart',
  /** Replaces a line that is no deal. */
  updateCart: 'updateCart',
  /** Fills one step of the deal being built. */
  addToDeal: 'addToDeal',
  /** The same, while the deal is a line being edited. */
  updateDeal: 'updateDeal',
  /** Fills the only step of a deal, and adds the deal. */
  addDealToCart: 'addDealToCart',
  /** The same for a deal that is a line already. */
  updateDealInCart: 'updateDealInCart',
} as const;
export type UpdateModes = (typeof UpdateModes)[keyof typeof UpdateModes];

export type UpdateModeFlags = {
  isDeal?: boolean;
  isCartItem?: boolean;
  isSingleStepDeal?: boolean;
  isSingleStepWingDeal?: boolean;
};

export function getUpdateMode(flags: UpdateModeFlags): UpdateModes {
  const { isDeal, isCartItem, isSingleStepDeal, isSingleStepWingDeal } = flags;
  if (isCartItem) {
    if (isSingleStepDeal) return UpdateModes.updateDealInCart;
    return isDeal ? UpdateModes.updateDeal : UpdateModes.updateCart;
  }
  if (isSingleStepDeal || isSingleStepWingDeal) return UpdateModes.addDealToCart;
  return isDeal ? UpdateModes.addToDeal : UpdateModes.addToCart;
}

/** Whether a step leaves the customer nothing to choose. */
export function canAutoAddDealStep({ recipes }: DealStep): boolean {
  return recipes.length <= 1 && choicesIn(recipes[0]?.options ?? []) <= 1;
}

function choicesIn(options: (ModifierGroup | MenuModifier)[]): number {
  return options.reduce((count, { type, modifiers = [] }) => {
    if (type === ItemTypes.MODIFIER) return count + 1;
    const isGroup = type === ItemTypes.GROUP || type === ItemTypes.SIZE;
    return isGroup ? count + choicesIn(modifiers) : count;
  }, 0);
}

/** The crust that melts are made of, which is nothing to choose. */
const meltBase = 'CLSS001P|BASE433PI';

type Section = Pick<BuilderSection<{ id: string }>, 'componentId'> & { data?: { id: string }[] };

/** Tells the sections in which the customer chooses from those with a single option. */
export function getFilteredSections<S extends Section>(sections: S[], itemType: ItemTypes) {
  const isMelt = itemType === ItemTypes.MELT;
  const isLocked = ({ componentId, data }: S) => data?.length === 1 && !(isMelt && componentId === 'topping');
  const ordered = isMelt ? withCrustFirst(sections) : sections;
  return {
    multiItemSections: ordered.filter((section) => !isLocked(section)),
    singleItemSections: ordered.filter(isLocked),
  };
}

function withCrustFirst<S extends Section>(sections: S[]): S[] {
  const isCrust = ({ componentId }: S) => componentId === 'crust';
  const crust = sections.find(isCrust);
  if (!crust) return sections;
  const data = (crust.data ?? []).filter(({ id }) => id !== meltBase);
  return [{ ...crust, data }, ...sections.filter((section) => !isCrust(section))];
}
