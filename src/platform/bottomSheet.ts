import GorhomBottomSheet from '@gorhom/bottom-sheet';

export {
  BottomSheetBackdrop,
  BottomSheetFlatList,
  BottomSheetScrollView,
  BottomSheetTextInput,
  BottomSheetView,
  type BottomSheetBackdropProps,
  type BottomSheetFlatListMethods as BottomSheetListHandle,
  type BottomSheetProps,
} from '@gorhom/bottom-sheet';

/** Needs a gesture root view around it. Its ref moves it: `snapToIndex`, `expand`, `collapse`, `close`. */
export const BottomSheet = GorhomBottomSheet;
export type BottomSheetHandle = GorhomBottomSheet;
