import { StyleSheet, View } from 'react-native';
import { spacing } from '#/foundation/spacing';
import { Typography } from '#/ui/Typography';

/** Stands where the customer will choose an address. */
export function DeliveryStandIn({ onLayoutHeight }: { onLayoutHeight: (height: number) => void }) {
  return (
    <View
      style={styles.notice}
      onLayout={({ nativeEvent: { layout } }) => {
        if (layout.height > 0) onLayoutHeight(layout.height);
      }}
    >
      <Typography.HeaderTwo>{"Delivery isn't open yet"}</Typography.HeaderTwo>
      <Typography.LargeParagraph style={styles.text}>
        Choose carryout and pick your pizza up at a store near you.
      </Typography.LargeParagraph>
    </View>
  );
}

const styles = StyleSheet.create({
  notice: { alignItems: 'center', paddingHorizontal: spacing.spaceSix, paddingBottom: spacing.spaceFour },
  text: { textAlign: 'center' },
});
