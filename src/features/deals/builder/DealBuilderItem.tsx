import { ItemTypes } from 'client-core';
import { StyleSheet, View } from 'react-native';
import { spacing } from '#/foundation/look/spacing';
import { appCopy } from '#/foundation/texts/copy';
import { hints } from '#/foundation/texts/hints';
import { labels } from '#/foundation/texts/labels';
import { plainLine } from '#/foundation/texts/plainText';
import { testIds } from '#/foundation/texts/testIds';
import { Button } from '#/ui/Button';
import { ButtonType } from '#/ui/ButtonType';
import { InlineTextButton } from '#/ui/InlineTextButton';
import { Typography } from '#/ui/Typography';
import type { DealBuilderSectionItem } from '../dealBuilderSelectors';
import { useDealBuilderItem } from './useDealBuilderItem';

const ids = testIds.dealBuilder;

export type DealBuilderItemProps = {
  dealBuilderStep: DealBuilderSectionItem;
  /** The step's index in the deal. */
  index: number;
  /** The step is filled. */
  addedToDeal: boolean;
  dealId: string;
  dealName: string;
  cartItemId?: string;
  isMultiStepDeal?: boolean;
  buttonText?: string;
  /** Shown as it is. */
  price?: string;
};

/** A row for one step of a deal, with the current choice if there is one. */
export function DealBuilderItem(props: DealBuilderItemProps) {
  const { dealBuilderStep: step, index, addedToDeal, price } = props;
  const { buttonText, openStep, selectedItemDetails, hasChoice } = useDealBuilderItem(props);
  const name = plainLine(step.name);
  const hasOtherPizzas = step.recipes.length > 1 && step.recipes.some(({ type }) => type === ItemTypes.PIZZA);

  return (
    <View aria-selected={addedToDeal} style={styles.row} testID={ids.sectionIndex(step.id)}>
      <View style={styles.head}>
        <Typography.HeadlineOneLight style={styles.name} testID={ids.stepName(index)}>
          {name}
        </Typography.HeadlineOneLight>
        {addedToDeal && hasChoice && (
          <InlineTextButton
            large
            title={appCopy.singleWords.edit}
            onPress={() => openStep(true)}
            accessibilityHint={hints.dealBuilderScreen.editDealitem(name)}
            accessibilityLabel={labels.dealBuilderScreen.editDealItem(name)}
            testID={ids.editMultistepDealItem}
          />
        )}
      </View>
      {Boolean(selectedItemDetails) && (
        <Typography.SmallParagraph testID={ids.multiStepDealBuilderItemDescription(step.name)}>
          {selectedItemDetails}
        </Typography.SmallParagraph>
      )}
      {addedToDeal && hasOtherPizzas && (
        <InlineTextButton
          title={appCopy.singleWords.swap}
          onPress={() => openStep()}
          hitSlop={8}
          accessibilityHint={hints.dealBuilderScreen.swapDealitem(name)}
          accessibilityLabel={labels.dealBuilderScreen.swapDealItem(name)}
          testID={ids.swapMultistepDealItem}
          style={styles.swap}
        />
      )}
      {price !== undefined && (
        <Typography.SmallParagraph
          testID={ids.stepPrice(index)}
        >{`Starts at ${price}`}</Typography.SmallParagraph>
      )}
      {!addedToDeal && (
        <View style={styles.button}>
          <Button
            smallHeight
            buttonType={ButtonType.Primary}
            title={buttonText}
            onPress={() => openStep()}
            accessibilityLabel="Customize Deal"
            accessibilityHint={`Tap here to Customize Deal by selecting ${name}`}
            testID={ids.stepButton(index)}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { padding: spacing.spaceFive, rowGap: spacing.spaceFour },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  name: { maxWidth: '80%' },
  swap: { alignSelf: 'flex-start' },
  button: { maxWidth: '65%' },
});
