import { StyleSheet, View } from 'react-native';
import { spacing } from '#/foundation/look/spacing';
import { Navigators, ScreenNames } from '#/foundation/settings/screenNames';
import { testIds } from '#/foundation/texts/testIds';
import { openScreen } from '#/navigation/navigationRef';
import { BottomShadow } from '#/ui/icons/shadowStrips';
import { Typography } from '#/ui/Typography';
import { AddAddressButton } from './AddAddressButton';

/** The header of the saved addresses, with a button to add another one. */
export function DeliveryListHeader({ onLayoutHeight }: { onLayoutHeight: (height: number) => void }) {
  return (
    <View
      onLayout={({ nativeEvent: { layout } }) => {
        if (layout.height > 0) onLayoutHeight(layout.height);
      }}
    >
      <View style={styles.row}>
        <Typography.SmallParagraphSemiBold>DELIVERY ADDRESSES</Typography.SmallParagraphSemiBold>
        <AddAddressButton
          title="Add"
          onPress={() => openScreen(Navigators.LandingNavigator, ScreenNames.AddDeliveryAddress)}
          testID={testIds.localizationSheet.addNewAddressButton}
        />
      </View>
      <BottomShadow />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingBottom: spacing.spaceThree,
    paddingHorizontal: spacing.spaceFive,
  },
});
