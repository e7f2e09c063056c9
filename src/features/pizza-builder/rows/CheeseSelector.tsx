import { type MenuModifier, Portion } from 'client-core';
import { StyleSheet } from 'react-native';
import { ChoiceName } from '#/features/builder-parts/ChoiceName';
import { ChoiceRow } from '#/features/builder-parts/ChoiceRow';
import { images } from '#/foundation/look/images';
import { spacing } from '#/foundation/look/spacing';
import { testIds } from '#/foundation/texts/testIds';
import { RemoteImage } from '#/platform/remoteImage';
import { CheckBoxWithTitle, CheckBoxWrapper, LightExtraSelectorContainer } from '#/ui/CheckboxWithTitle';
import { RadioButton } from '#/ui/RadioButton';
import builderStyle from './builderStyle';
import { portionsOf } from './portions';
import pizzaBuilderSelectors from '../pizzaBuilderSelectors';
import { usePizzaBuilderActions } from '../usePizzaBuilderActions';
import { useShownPizza } from '../useShownPizza';

const ids = testIds.menu.pizzaBuilder;

/** A row for the cheese and its amount, or for no cheese. */
export function CheeseSelector({ modifier }: { modifier: MenuModifier }) {
  const { name } = modifier;
  const { setCheese } = usePizzaBuilderActions();
  const chosen = useShownPizza(pizzaBuilderSelectors.selectedCheeseSelector);
  const isCheese = name === 'Cheeses';
  const chosenName = chosen?.name.toLowerCase() ?? '';
  const hasCheese = chosenName.includes('cheese') && chosen?.portion !== Portion.NONE;
  const isChosen = isCheese ? hasCheese : chosen?.portion === Portion.NONE;
  const { EXTRA, LIGHT, NONE, REGULAR } = portionsOf(modifier);

  /** Some crusts don't offer every amount. */
  const choose = (cheese: MenuModifier | undefined) => cheese && setCheese(cheese);

  return (
    <ChoiceRow
      label={name}
      hint="Cheese Selection"
      isChosen={isChosen}
      onPress={() => choose(isCheese ? REGULAR : NONE)}
      testID={ids.cheeseSelector}
      controls={
        isCheese && (
          <LightExtraSelectorContainer>
            <CheckBoxWrapper>
              <CheckBoxWithTitle
                title="Extra"
                checked={chosenName.includes('extra')}
                onPress={() => choose(chosen?.portion === Portion.EXTRA ? REGULAR : EXTRA)}
                upchargePrice={EXTRA?.price}
                testID={`${ids.cheeseExtraQuantity}-checked-${chosenName.includes('extra')}`}
              />
              <CheckBoxWithTitle
                title="Light"
                checked={chosenName.includes('light')}
                onPress={() => choose(chosen?.portion === Portion.LIGHT ? REGULAR : LIGHT)}
                testID={`${ids.cheeseLightQuantity}-checked-${chosenName.includes('light')}`}
              />
            </CheckBoxWrapper>
          </LightExtraSelectorContainer>
        )
      }
    >
      <RadioButton checked={isChosen} />
      {isCheese && (
        <RemoteImage
          source={images.Cheeses}
          contentFit="contain"
          testID={ids.cheeseImage}
          style={styles.picture}
        />
      )}
      <ChoiceName
        isChosen={isChosen}
        testID={isChosen ? ids.cheeseTextSelected : ids.cheeseTextUnSelected}
        style={styles.name}
      >
        {isCheese ? 'Cheese' : name}
      </ChoiceName>
    </ChoiceRow>
  );
}

export default CheeseSelector;

const styles = StyleSheet.create({
  picture: { ...builderStyle.BuilderItemImageStyle, marginLeft: spacing.spaceThree },
  name: { flex: 1, marginLeft: 14 },
});
