/*
 * Shows one sauce as a row with a radio button and, once chosen, boxes for extra and light. A
 * sauce's nested modifiers are its amounts, and those are what gets set on the pizza, not the
 * sauce itself. The row works backwards from the selected amount to find out whether it is chosen
 * and which box is checked. Having no sauce is stored as null, or as an amount of its own where
 * the menu has such an entry, and the two cases are laid out differently.
 */
import { type MenuModifier, Portion } from 'client-core';
import { StyleSheet, View } from 'react-native';
import { ChoiceName } from '#/features/builder-parts/ChoiceName';
import { ChoiceRow } from '#/features/builder-parts/ChoiceRow';
import { SoldOut } from '#/features/builder-parts/SoldOut';
import { spacing } from '#/foundation/look/spacing';
import { testIds } from '#/foundation/texts/testIds';
import { RemoteImage } from '#/platform/remoteImage';
import { CheckBoxWithTitle, CheckBoxWrapper, LightExtraSelectorContainer } from '#/ui/CheckboxWithTitle';
import { InvisibleRadioButton, RadioButton } from '#/ui/RadioButton';
import builderStyle from './builderStyle';
import { portionsOf } from './portions';
import pizzaBuilderSelectors from '../pizzaBuilderSelectors';
import { NO_SAUCE_ID } from '../rules/noSauceModifier';
import { usePizzaBuilderActions } from '../usePizzaBuilderActions';
import { useShownPizza } from '../useShownPizza';

const ids = testIds.menu.pizzaBuilder;

/** A row for one sauce, or for no sauce. */
export function SauceSelector({ modifier }: { modifier: MenuModifier }) {
  const { id, name, outOfStock = false, modifiers = [] } = modifier;
  const { setSauce } = usePizzaBuilderActions();
  const isNoSauce = id === NO_SAUCE_ID;
  // Indexed by portion, so an amount that the sauce does not come in is undefined here. Should two
  // amounts share a portion, the later one wins.
  const portions = portionsOf(modifier);
  /** The amount that is on the pizza, if it has this sauce. */
  const portion = useShownPizza((state) => {
    // Without a selected sauce, the row with the fixed no-sauce id counts as chosen and other rows
    // do not.
    const chosen = pizzaBuilderSelectors.selectedSauceSelector(state);
    if (!chosen) return isNoSauce ? Portion.NONE : undefined;
    // The selected record is an amount, so it is looked for among this sauce's amounts by name. If
    // it is found with the portion EXTRA, this row is chosen and its Extra box is checked.
    return modifiers.some((amount) => amount.name === chosen.name) ? chosen.portion : undefined;
  });
  const isChosen = portion !== undefined;
  // Some sauces only come in one amount.
  const standard = portions.NONE ?? portions.REGULAR ?? modifiers[0];

  // Null clears the sauce. For a sauce that is sold out or has no amounts, a press does nothing.
  // Pressing a row that is already chosen with extra sauce passes the standard amount again.
  const choose = () => {
    if (isNoSauce) setSauce(null);
    else if (standard && !outOfStock) setSauce(standard);
  };

  const row = {
    label: name,
    hint: `${name}, toggle, press to apply to pizza`,
    isChosen,
    onPress: choose,
  };
  const radio = outOfStock ? <InvisibleRadioButton /> : <RadioButton checked={isChosen} />;

  // The menu's own entry for no sauce.
  if (portions.NONE) {
    // The added no-sauce entry has no modifiers and so never gets here; it uses the layout further
    // down. All hooks must stay above this return.
    return (
      <ChoiceRow {...row} testID={ids.sauceSelector}>
        <View style={styles.plain} testID={ids.sauceSelectorByID(id)}>
          {radio}
          <ChoiceName isChosen={isChosen}>{name}</ChoiceName>
        </View>
      </ChoiceRow>
    );
  }

  // The empty object covers a sauce without amounts. An empty mobile address falls through to the
  // other one.
  const { universalMobileImageURL, imageURL } = standard ?? {};
  const picture = isNoSauce ? undefined : universalMobileImageURL || imageURL;
  const amounts = (
    <LightExtraSelectorContainer>
      <CheckBoxWrapper>
        {boxes.map(({ title, amount }) => {
          // Sauces without this amount get no box. Pressing a checked box goes back to the regular
          // amount; if there is none, the same amount is set again.
          const choice = portions[amount];
          const isChecked = portion === amount;
          return (
            choice && (
              <CheckBoxWithTitle
                key={amount}
                title={title}
                checked={isChecked}
                onPress={() => setSauce((isChecked && portions.REGULAR) || choice)}
                testID={ids.saucePortion(id, amount)}
              />
            )
          );
        })}
      </CheckBoxWrapper>
    </LightExtraSelectorContainer>
  );
  // The boxes appear under a chosen sauce that is in stock. Having no sauce leaves nothing to
  // adjust.
  return (
    <ChoiceRow
      {...row}
      testID={`${ids.sauceSelector}-${name}`}
      controls={isChosen && !isNoSauce && !outOfStock && amounts}
    >
      {radio}
      {Boolean(picture) && (
        <RemoteImage source={{ uri: picture }} testID={ids.sauceImage} style={styles.picture} />
      )}
      <ChoiceName
        isChosen={isChosen}
        testID={isChosen ? ids.sauceTextSelected : ids.sauceTextUnSelected}
        style={styles.name}
      >
        {name}
      </ChoiceName>
      {outOfStock && <SoldOut />}
    </ChoiceRow>
  );
}

export default SauceSelector;

/**
 * Regular has no box, as both boxes being unchecked stands for it.
 */
const boxes = [
  { title: 'Extra', amount: Portion.EXTRA },
  { title: 'Light', amount: Portion.LIGHT },
] as const;

const styles = StyleSheet.create({
  plain: { flexDirection: 'row', alignItems: 'center', columnGap: 14 },
  picture: { ...builderStyle.BuilderItemImageStyle, marginLeft: spacing.spaceThree },
  name: { flex: 1, marginLeft: 14, marginRight: spacing.spaceTwo },
});
