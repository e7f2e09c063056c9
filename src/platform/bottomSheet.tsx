import GorhomBottomSheet, {
  BottomSheetHandle as DragBar,
  type BottomSheetBackgroundProps,
  type BottomSheetHandleProps,
  type BottomSheetProps,
  useBottomSheet,
} from '@gorhom/bottom-sheet';
import { type Ref, useState } from 'react';
import { Pressable, View } from 'react-native';
import { useAnimatedReaction } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

export {
  BottomSheetBackdrop,
  BottomSheetFlatList,
  BottomSheetScrollView,
  type BottomSheetBackdropProps,
  type BottomSheetFlatListMethods as BottomSheetListHandle,
} from '@gorhom/bottom-sheet';

/** What moves a sheet: `snapToIndex`, `expand`, `collapse`, `close`. */
export type BottomSheetHandle = GorhomBottomSheet;

/** Needs a gesture root view around it. */
export const BottomSheet = (props: BottomSheetProps & { ref?: Ref<BottomSheetHandle> }) => (
  <GorhomBottomSheet
    // The kit would tell screen readers of controls that do nothing.
    accessible={false}
    accessibilityRole={null}
    accessibilityLabel={null}
    handleComponent={HandleButton}
    backgroundComponent={Ground}
    containerStyle={still}
    {...props}
  />
);

/** A browser would scroll even what hides its overflow to a field that is still coming in. */
const still = { overflow: 'hidden', overflowX: 'clip', overflowY: 'clip' } as const;

/** The bar by which a sheet is dragged, and for anyone who can't drag a button that raises and lowers it. */
function HandleButton(props: BottomSheetHandleProps) {
  const { animatedIndex } = props;
  const { expand, collapse } = useBottomSheet();
  const [isRaised, setIsRaised] = useState(false);
  useAnimatedReaction(
    () => animatedIndex.get() > 0.5,
    (is, was) => {
      if (is !== was) scheduleOnRN(setIsRaised, is);
    },
  );
  return (
    <Pressable
      onPress={() => (isRaised ? collapse() : expand())}
      role="button"
      aria-label={isRaised ? 'Show less' : 'Show more'}
    >
      <DragBar {...props} accessible={false} accessibilityRole={null} accessibilityLabel={null} />
    </Pressable>
  );
}

const Ground = ({ style, pointerEvents }: BottomSheetBackgroundProps) => (
  <View style={[{ pointerEvents, borderRadius: 15, backgroundColor: 'white' }, style]} />
);
