import type { ReactNode } from 'react';
import { ActivityIndicator, Pressable, type PressableProps, StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { AsyncSwitch, type AsyncSwitchProps } from '#/ui/CustomAsyncSwitch';

const switchWidth = 34;

type PreferenceRowProps = Omit<PressableProps, 'children' | 'style'> & {
  /** Shown before the text. */
  mark: ReactNode;
  children: ReactNode;
};

/** A pressable row as wide as the window. */
export function PreferenceRow({ mark, children, ...pressable }: PreferenceRowProps) {
  return (
    <Pressable {...pressable} style={({ pressed }) => [styles.row, pressed && styles.pressed]}>
      <View style={styles.mark}>{mark}</View>
      <View style={styles.text}>{children}</View>
    </Pressable>
  );
}

type SwitchRowProps = Omit<AsyncSwitchProps, 'width' | 'style'> & {
  isBusy: boolean;
  busyTestID: string;
  children: ReactNode;
};

/** A switch with its text, which shows a spinner while the change is being saved. */
export function SwitchRow({ isBusy, busyTestID, children, ...switchProps }: SwitchRowProps) {
  const mark = (
    <>
      <AsyncSwitch {...switchProps} width={switchWidth} />
      <ActivityIndicator
        animating={isBusy}
        aria-busy={isBusy}
        aria-hidden={!isBusy}
        color={colors.primary.red700}
        testID={busyTestID}
      />
    </>
  );
  // Screen readers and keyboards use the switch itself, not the row.
  return (
    <PreferenceRow mark={mark} onPress={switchProps.onPress} accessible={false} tabIndex={-1}>
      {children}
    </PreferenceRow>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    columnGap: spacing.spaceFour,
    paddingVertical: spacing.spaceFour,
    paddingHorizontal: spacing.spaceFive,
    borderBottomWidth: 1,
    borderBottomColor: colors.neutral.black200,
  },
  pressed: { backgroundColor: colors.neutral.black200 },
  mark: { width: switchWidth, alignItems: 'center', rowGap: spacing.spaceOne },
  text: { flex: 1 },
});
