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
  type BottomSheetScrollViewMethods as BottomSheetScrollHandle,
} from '@gorhom/bottom-sheet';

/**
 * Also scrolls outside a sheet. In one, React Native's own scroll view doesn't on Android, where the sheet takes every
 * drag.
 */
export { ScrollView as AnywhereScrollView } from 'react-native-gesture-handler';

/** Moves a sheet with `snapToIndex`, `expand`, `collapse` and `close`. */
export type BottomSheetHandle = GorhomBottomSheet;

/** Needs a gesture root view around it. */
export const BottomSheet = (props: BottomSheetProps & { ref?: Ref<BottomSheetHandle> }) => (
  <GorhomBottomSheet
    // By default, the library shows screen readers controls that do nothing.
    accessible={false}
    accessibilityRole={null}
    accessibilityLabel={null}
    handleComponent={HandleButton}
    backgroundComponent={Ground}
    containerStyle={still}
    {...props}
  />
);

/** With `overflow: hidden` alone, a browser would still scroll to a focused field while the sheet slides in. */
const still = { overflow: 'hidden', overflowX: 'clip', overflowY: 'clip' } as const;

/** The bar for dragging a sheet. For people who can't drag, it is also a button that raises and lowers the sheet. */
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
