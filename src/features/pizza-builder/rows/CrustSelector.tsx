/*
 * Shows one crust as a row, in a form that can be chosen or in a faded form that cannot. The outer
 * component reads the pizza, the feature flag and the deal, and boils them down to plain values
 * for one of two inner components. A press goes the other way: the inner row finds the crust's
 * full record again by its id in the store and hands it to the builder's action. The selected
 * crust then comes back through the selector and marks the row.
 */
import type { DealStep, MenuModifier } from 'client-core';
import { StyleSheet, View } from 'react-native';
import { useDecisionWithVersion } from '#/analytics/useDecisionWithVersion';
import { ChoiceRow } from '#/features/builder-parts/ChoiceRow';
import { colors } from '#/foundation/look/colors';
import { images } from '#/foundation/look/images';
import { spacing } from '#/foundation/look/spacing';
import { featureFlags } from '#/foundation/settings/featureFlags';
import { appCopy } from '#/foundation/texts/copy';
import { testIds } from '#/foundation/texts/testIds';
import { RemoteImage } from '#/platform/remoteImage';
import { useAppStore } from '#/state/storeHooks';
import { RadioButton } from '#/ui/RadioButton';
import { Typography } from '#/ui/Typography';
import { OptionUpcharge } from './OptionUpcharge';
import pizzaBuilderSelectors from '../pizzaBuilderSelectors';
import { useIsCrustAvailableForSize } from '../useIsCrustAvailableForSize';
import { usePizzaBuilderActions } from '../usePizzaBuilderActions';
import { useShownPizza } from '../useShownPizza';

const ids = testIds.menu.pizzaBuilder;

type CrustSelectorProps = { modifier: MenuModifier; dealStep?: DealStep };

/**
 * A row for one crust. Another size has different records for the same crusts, so the inner component only gets what it
 * shows, and only renders again when that changes.
 */
export function CrustSelector({ modifier, dealStep }: CrustSelectorProps) {
  const { id, name, description, outOfStock = false } = modifier;
  // Availability depends on the size as well as the crust, so the same row can change its form
  // when another size is chosen.
  const isAvailable = useIsCrustAvailableForSize(modifier);
  // The selector callback returns a boolean instead of the selected crust, so the row gets no more
  // than it has to show. With no crust selected, the optional chaining yields undefined, which
  // equals no id.
  const isChosen = useShownPizza((state) => pizzaBuilderSelectors.selectedCrustSelector(state)?.id === id);
  const [{ enabled }] = useDecisionWithVersion(featureFlags.crustAndToppingUpcharges2);
  // The flag's state goes into the calculation as an argument, because a selector cannot call the
  // hook itself.
  const upcharge = useShownPizza((state) =>
    pizzaBuilderSelectors.crustUpchargeSelector(state, modifier, dealStep, enabled),
  );
  return isAvailable ? (
    <AvailableCrust id={id} name={name} description={description} upcharge={upcharge} isChosen={isChosen} />
  ) : (
    <UnavailableCrust name={name} outOfStock={outOfStock} isChosen={isChosen} />
  );
}

export default CrustSelector;

type AvailableCrustProps = Pick<MenuModifier, 'id' | 'name' | 'description' | 'upcharge'> & {
  isChosen: boolean;
};

function AvailableCrust({ id, name, description, upcharge, isChosen }: AvailableCrustProps) {
  const { setCrust } = usePizzaBuilderActions();
  const { getState } = useAppStore();
  // This component has no complete record, just the fields it shows, so a press looks the crust up
  // among the modifiers of the size that is selected at that moment. Reading the state inside the
  // handler also avoids a subscription to the whole list.
  const choose = () => {
    const crusts = pizzaBuilderSelectors.selectedSizeModifiersSelector(getState());
    const crust = crusts?.find((candidate) => candidate.id === id);
    // If there is no selected size, or its list has no crust with this id, the press changes
    // nothing.
    if (crust) setCrust(crust);
  };
  return (
    <ChoiceRow
      label={name}
      hint={`${name}, toggle, press to apply to pizza`}
      isChosen={isChosen}
      onPress={choose}
      testID={ids.crustSelector}
      style={styles.row}
    >
      <RadioButton checked={isChosen} testID={`${ids.crustSelectionRadioButton}-${name}`} />
      <View style={styles.texts}>
        <View style={styles.name}>
          <Typography.LargeParagraphSemiBold>{name}</Typography.LargeParagraphSemiBold>
          <OptionUpcharge cents={upcharge} testID={testIds.pizzaBuilderScreen.crustUpcharge} />
        </View>
        {Boolean(description) && (
          <Typography.HintText style={styles.description}>{description}</Typography.HintText>
        )}
      </View>
      {isChosen && <RemoteImage source={pictureOf(name)} contentFit="cover" style={styles.picture} />}
    </ChoiceRow>
  );
}

type UnavailableCrustProps = Pick<MenuModifier, 'name' | 'outOfStock'> & { isChosen: boolean };

function UnavailableCrust({ name, outOfStock, isChosen }: UnavailableCrustProps) {
  // Serves both as the visible line under the name and as the spoken hint of a crust that is not
  // sold out.
  const reason = 'Not available with chosen size';
  // The row gets no press handler, so this form never calls the crust action. It can still be
  // marked as chosen.
  return (
    <ChoiceRow
      label={name}
      hint={outOfStock ? `${name}, is ${appCopy.outOfStockLowercase}` : `${name}, ${reason}`}
      isChosen={isChosen}
      testID={ids.unavailableCrustSelector}
      style={styles.row}
    >
      <View style={styles.noRadio} />
      <View style={styles.texts}>
        <Typography.LargeParagraphSemiBold style={styles.faded}>{name}</Typography.LargeParagraphSemiBold>
        <Typography.HintText style={styles.faded}>{reason}</Typography.HintText>
      </View>
    </ChoiceRow>
  );
}

/** The first of these words that a crust's name contains decides. */
const pictures = [
  ['hand', images.HandTossed],
  ['pan', images.PanCrust],
  ['stuffed', images.FilledCrust],
  ['thin', images.ThinCrust],
  ['cauli', images.CauliCrust],
  ['gluten', images.GlutenFree],
] as const;

/**
 * The order of the word list matters when a name contains several of them: "Thin Gluten Free" gets
 * the thin picture, because "thin" is tested before "gluten". Names are lowered first, so the
 * words in the list must be lower case. A name with none of them gets the hand-tossed picture.
 */
function pictureOf(name: string) {
  const lowerCase = name.toLowerCase();
  return pictures.find(([word]) => lowerCase.includes(word))?.[1] ?? images.HandTossed;
}

/**
 * The round picture is 60 wide and set 30 beyond the right edge, so half of it sticks out. The box
 * of 25 stands where the other form has its radio button, which keeps a gap before the text.
 */
const styles = StyleSheet.create({
  row: {
    columnGap: 14,
    paddingVertical: spacing.spaceFour,
    paddingRight: spacing.spaceSeven,
  },
  noRadio: { width: 25 },
  texts: { flex: 1, rowGap: 2 },
  name: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: spacing.spaceTwo },
  description: { color: colors.neutral.black700 },
  faded: { color: colors.neutral.black600 },
  picture: { position: 'absolute', top: '35%', right: -30, width: 60, height: 60, borderRadius: 30 },
});
