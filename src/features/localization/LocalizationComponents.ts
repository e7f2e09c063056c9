import { CarryoutListItem } from './carryout/CarryoutListItem';
import { LocalizationBottomSheet } from './LocalizationBottomSheet';
import { LocalizationToggle } from './LocalizationToggle';
import { Shadow } from './Shadow';

/** What the rest of the app uses of choosing a store. */
export const LocalizationComponents = {
  CarryoutListItemComponent: CarryoutListItem,
  LocalizationBottomSheet,
  LocalizationToggleComponent: LocalizationToggle,
  Shadow,
};
export default LocalizationComponents;
