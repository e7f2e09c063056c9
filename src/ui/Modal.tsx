import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { Grabber } from './Grabber';

type ModalProps = {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  grabberAccessibilityLabel?: string;
  grabberAccessibilityHint?: string;
  /** Goes back when the grabber is pressed. */
  tapToClose?: boolean;
};

/** The white frame of a sheet screen. */
export function Modal({
  children,
  style,
  grabberAccessibilityLabel,
  grabberAccessibilityHint,
  tapToClose = false,
}: ModalProps) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.sheet, { paddingBottom: Math.max(bottom, spacing.spaceFour) }, style]}>
      <View style={styles.top}>
        <Grabber
          tapToClose={tapToClose}
          accessibilityLabel={grabberAccessibilityLabel}
          accessibilityHint={grabberAccessibilityHint}
        />
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { flex: 1, paddingTop: 0, backgroundColor: colors.neutralUtility.white },
  top: { backgroundColor: colors.neutralUtility.white },
});
