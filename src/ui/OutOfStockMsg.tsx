import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { appCopy } from '#/foundation/texts/copy';
import { AlertTriangleSmall } from './icons/alertMarks';
import { Typography } from './Typography';

type OutOfStockMsgProps = {
  message?: string;
  /** Centres the message in a box as wide as its text, instead of using the full width. */
  centerMsg?: boolean;
  borderRadii?: { top: number; bottom: number };
  alertIcon?: boolean;
  paddingVertical?: number;
  paddingHorizontal?: number;
  marginVertical?: number;
  testID?: string;
};

const roundCorners = { top: 8, bottom: 8 };

export function OutOfStockMsg({
  message = appCopy.itemUnavailable,
  centerMsg = true,
  borderRadii = roundCorners,
  alertIcon = true,
  paddingVertical = spacing.spaceTwo,
  paddingHorizontal = spacing.spaceFour,
  marginVertical,
  testID,
}: OutOfStockMsgProps) {
  const corners = {
    borderTopLeftRadius: borderRadii.top,
    borderTopRightRadius: borderRadii.top,
    borderBottomLeftRadius: borderRadii.bottom,
    borderBottomRightRadius: borderRadii.bottom,
  };
  return (
    <View
      style={[
        styles.band,
        centerMsg ? styles.ownWidth : styles.fullWidth,
        corners,
        { paddingVertical, paddingHorizontal, marginVertical },
      ]}
    >
      {alertIcon && (
        <View style={styles.icon}>
          <AlertTriangleSmall />
        </View>
      )}
      <Typography.SmallParagraph
        testID={testID}
        style={[styles.text, centerMsg && styles.centredText, alertIcon && styles.besideIcon]}
      >
        {message}
      </Typography.SmallParagraph>
    </View>
  );
}

const styles = StyleSheet.create({
  band: { flexDirection: 'row', backgroundColor: colors.warning.orange300 },
  ownWidth: { alignSelf: 'center', justifyContent: 'center' },
  fullWidth: { width: '100%', justifyContent: 'flex-start' },
  icon: { paddingTop: 2 },
  text: { flexShrink: 1 },
  centredText: { textAlign: 'center' },
  besideIcon: { marginLeft: spacing.spaceTwo },
});
