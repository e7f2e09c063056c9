import { type DealBuilder, DealBuilderActions } from 'client-core';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { productPicture } from '#/foundation/products/productPicture';
import { appCopy } from '#/foundation/texts/copy';
import { hints } from '#/foundation/texts/hints';
import { labels } from '#/foundation/texts/labels';
import { plainLine } from '#/foundation/texts/plainText';
import { testIds } from '#/foundation/texts/testIds';
import { useGoBack } from '#/navigation/useGoBack';
import { RemoteImage } from '#/platform/remoteImage';
import { useCustomDispatch } from '#/state/storeHooks';
import { InlineTextButton } from '#/ui/InlineTextButton';
import { PriceTextWithBorder } from '#/ui/PriceTextWithBorder';
import { Typography } from '#/ui/Typography';

const ids = testIds.dealBuilder;

/** The header of the deal builder, with the deal's name, its base price and a button to leave. */
export function DealBuilderHeader({ dealBuilder: { id, name, price } }: { dealBuilder: DealBuilder }) {
  const { top } = useSafeAreaInsets();
  const { goBack } = useGoBack();
  const dispatch = useCustomDispatch();

  const cancel = () => {
    goBack();
    dispatch(DealBuilderActions.clearBuilder());
  };

  return (
    <View style={[styles.header, { paddingTop: top }]}>
      <RemoteImage
        source={{ uri: productPicture(id, '_1125x420.jpg') }}
        transition={300}
        contentFit="cover"
        style={styles.picture}
      />
      <View style={styles.texts}>
        <View style={styles.titleRow}>
          <Typography.DealBuilderHeaderText testID={ids.headerTitleText}>
            Build Your Deal
          </Typography.DealBuilderHeaderText>
          <InlineTextButton
            large
            title={appCopy.cancel}
            onPress={cancel}
            {...labels.builderHeaderCancelButton}
            {...hints.builderHeaderCancelButton}
            testID={ids.headerCancelButton}
          />
        </View>
        <Typography.LargeParagraph testID={ids.headerDealName}>{plainLine(name)}</Typography.LargeParagraph>
        {Boolean(price) && (
          <PriceTextWithBorder useStartingAtPricePrefix price={price ?? 0} testID={ids.headerDealPrice} />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    zIndex: 1,
    backgroundColor: colors.neutralUtility.white,
    shadowColor: colors.neutralUtility.black,
    shadowOffset: { width: 0, height: 8 },
    shadowOpacity: 0.08,
    shadowRadius: 8,
    elevation: 4,
  },
  picture: { width: '100%', height: 129 },
  texts: { padding: spacing.spaceFive, rowGap: spacing.spaceTwo },
  titleRow: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: spacing.spaceThree,
  },
});
