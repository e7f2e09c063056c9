/*
 * Lays out a toast as a white card with an icon, a bold line above a regular one, and a coloured
 * rule along the bottom edge. The caller supplies the icon and the colour of the rule, so nothing
 * here depends on the kind of toast. The caller's style comes last in the list and therefore wins
 * over the card's own values.
 */
import type { ReactNode } from 'react';
import { Dimensions, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { shadows } from '#/foundation/look/shadows';
import { Typography } from './Typography';

export type ToastCardProps = {
  ruleColor: string;
  icon: ReactNode;
  text1?: string;
  /**
   * Rendered inside a text component, so it can hold nested text as well as a plain string.
   */
  text2?: ReactNode;
  alignTop?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Drawn over the content. */
  children?: ReactNode;
};

/** The white card that all toasts use. */
export function ToastCard({ ruleColor, icon, text1, text2, alignTop, style, children }: ToastCardProps) {
  return (
    <View role="alert" aria-live="polite" style={[styles.card, { borderBottomColor: ruleColor }, style]}>
      <View style={styles.above} />
      <View style={[styles.row, alignTop && styles.top]}>
        <View style={styles.icon}>{icon}</View>
        <View style={styles.texts}>
          <Typography.SmallParagraphBold style={styles.firstLine}>{text1}</Typography.SmallParagraphBold>
          <Typography.SmallParagraph>{text2}</Typography.SmallParagraph>
        </View>
        {children}
      </View>
    </View>
  );
}

/**
 * The card's width is computed once, when the module loads: a screen 400 wide gives 400, one 1024
 * wide gives 480. The strip `above` overlaps the card by 1, so that no seam shows between the two.
 */
const styles = StyleSheet.create({
  card: {
    width: Math.min(Dimensions.get('screen').width, 480),
    maxWidth: '100%',
    alignSelf: 'center',
    paddingTop: 36,
    paddingRight: 52,
    paddingBottom: 27,
    paddingLeft: 26,
    borderBottomWidth: 2,
    backgroundColor: colors.neutralUtility.white,
    ...shadows.blackShadow,
  },
  // Covers the gap that the toast library leaves at the top edge.
  above: {
    position: 'absolute',
    bottom: '100%',
    left: 0,
    right: 0,
    height: 41,
    marginBottom: -1,
    backgroundColor: colors.neutralUtility.white,
  },
  row: { flexDirection: 'row', alignItems: 'center' },
  top: { alignItems: 'flex-start' },
  icon: { marginRight: 14 },
  texts: { flex: 1 },
  firstLine: { marginBottom: 12 },
});
