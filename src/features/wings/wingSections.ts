/*
 * Turns the current selection into the two sections that the builder lists: the sizes first, then
 * either dip cups or sauces. Which second section appears depends on the options of the chosen
 * wings, and its componentId tells the screen how to render it.
 */
import { type MenuModifier, type SelectedDip, SlotKeys, type WingBuilderState } from 'client-core';
import { sortByOOS } from '#/foundation/products/productUtils';
import { variables } from '#/foundation/settings/variables';
import { appCopy } from '#/foundation/texts/copy';
import { isSizeInStock, sizesOf } from './wingSizes';

type Choices<ComponentId, Selected> = {
  /** Decides which component renders the choices. */
  componentId: ComponentId;
  title: string;
  data: MenuModifier[];
  selected: Selected;
};

/**
 * The componentId decides the shape of selected: one choice or null for sizes and sauces, a list
 * for dips.
 */
export type WingSection = Choices<'count' | 'sauce', MenuModifier | null> | Choices<'dip', SelectedDip[]>;

type Selection = Pick<WingBuilderState, 'selectedWings' | 'selectedSize' | 'selectedSauce' | 'selectedDips'>;

/** The sections of the wings builder. */
export function transformWingBuilderToSections(selection: Selection): [WingSection, WingSection] {
  const { selectedWings, selectedSize, selectedSauce, selectedDips } = selection;
  const { sizeSectionHeader, sauceSectionHeader, includedDipsHeader } = appCopy.wingBuilder;
  const count: WingSection = {
    componentId: 'count',
    title: sizeSectionHeader,
    selected: selectedSize,
    data: sizesOf(selectedWings).filter(isSizeInStock),
  };

  // An option with the dip slot takes precedence: such wings get dips to choose and no sauce
  // section.
  const dipCup = selectedWings?.options.find(({ slotCode }) => slotCode === SlotKeys.appetizerDip);
  if (dipCup) {
    const data = dipCup.modifiers.filter(({ id }) => !EXCLUDED_APPETIZER_DIP_IDS.includes(id));
    return [count, { componentId: 'dip', title: includedDipsHeader, selected: selectedDips, data }];
  }

  // This changes just the title. The choices still come from the size and are stored as the sauce.
  const isDip = selectedWings?.options.some(({ name }) => name === variables.INCLUDED_DIPS_MOD_NAME);
  // Sauces belong to the size, so the list is empty until one is chosen. Those sold out stay in
  // the list, behind the others.
  const sauce: WingSection = {
    componentId: 'sauce',
    title: isDip ? includedDipsHeader : sauceSectionHeader,
    selected: selectedSauce,
    data: sortByOOS(selectedSize?.modifiers ?? []),
  };
  return [count, sauce];
}

/** Dips in the menu that aren't offered with wings: a partner's dip and the icing. */
const EXCLUDED_APPETIZER_DIP_IDS: readonly string[] = ['CLSS070A|TOPP982FR', 'CLSS070A|TOPP957XI'];
