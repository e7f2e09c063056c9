/*
 * Collects the components for choosing a store in one object. Two of them carry the suffix
 * "Component" here, so callers must use those names.
 */
import { CarryoutListItem } from '#/features/localization/carryout/CarryoutListItem';
import { LocalizationBottomSheet } from '#/features/localization/LocalizationBottomSheet';
import { LocalizationToggle } from '#/features/localization/LocalizationToggle';
import { Shadow } from './Shadow';

/** The parts of choosing a store. */
export const LocalizationComponents = {
  CarryoutListItemComponent: CarryoutListItem,
  LocalizationBottomSheet,
  LocalizationToggleComponent: LocalizationToggle,
  Shadow,
};
export default LocalizationComponents;
