import { StyleSheet } from 'react-native';
import { spacing } from '#/foundation/look/spacing';
import { appCopy } from '#/foundation/texts/copy';
import { testIds } from '#/foundation/texts/testIds';
import { OutOfStockMsg } from '#/ui/OutOfStockMsg';
import { Typography } from '#/ui/Typography';
import { InterstitialDescription } from './InterstitialDescription';
import pizzaBuilderSelectors from '../pizzaBuilderSelectors';
import { missingSauceSelector } from '../rules/stock';
import { useShownPizza } from '../useShownPizza';

const ids = testIds.menu.pizzaInterstitial;

/** Lists what the pizza is made of, and which ingredients are sold out. */
export function PizzaSummary({ isMelt }: { isMelt: boolean }) {
  const description = useShownPizza(pizzaBuilderSelectors.descriptionSelector);
  const size = useShownPizza(pizzaBuilderSelectors.selectedSizeSelector);
  const crust = useShownPizza(pizzaBuilderSelectors.selectedCrustSelector);
  const toppings = useShownPizza(pizzaBuilderSelectors.selectedToppingsNamesSelector);
  const nutrition = useShownPizza(pizzaBuilderSelectors.selectedNutritionSelector);
  const missingToppings = useShownPizza(pizzaBuilderSelectors.outOfStockToppingsSelector);
  const missingSauce = useShownPizza(missingSauceSelector);
  const missing = [...missingToppings, ...(missingSauce ? [missingSauce.name] : [])];

  return (
    <>
      {!isMelt && size && crust && (
        <InterstitialDescription
          sizeName={size.name}
          crustName={crust.name}
          toppings={toppings}
          nutrition={nutrition}
        />
      )}
      {isMelt && description !== '' && (
        <>
          <Typography.CardBodyText style={styles.centred}>{description}</Typography.CardBodyText>
          <Typography.CardBodyText style={[styles.centred, styles.nutrition]} testID={ids.nutrition}>
            {nutrition}
          </Typography.CardBodyText>
        </>
      )}
      {missing.length > 0 && (
        <OutOfStockMsg
          message={appCopy.menu.pizzaInterstitial.formatOOSWarning(missing)}
          marginVertical={spacing.spaceTwo}
          testID={ids.outOfStockMsg}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  centred: { textAlign: 'center' },
  nutrition: { marginTop: spacing.spaceFive },
});
