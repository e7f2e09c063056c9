import type { MenuModifier } from 'client-core';
import { images } from '#/foundation/look/images';
import { type OptionGroup, pastaUpgrade } from './optionChoices';
import { UpgradeToggle } from './UpgradeToggle';

type PastaUpgradeProps = {
  modifiers: OptionGroup[];
  selected: MenuModifier[];
  setSelected: (selected: MenuModifier[]) => void;
};

/** Offers a pasta's upgrade, if it has one. */
export function PastaUpgrade({ modifiers, selected, setSelected }: PastaUpgradeProps) {
  const upgrade = pastaUpgrade(modifiers);
  if (!upgrade) return null;
  const { name } = upgrade;
  const others = selected.filter((choice) => choice.name !== name);
  const isSelected = others.length < selected.length;
  return (
    <UpgradeToggle
      text={`Upgrade to ${name}`}
      selected={isSelected}
      onPress={() => setSelected(isSelected ? others : [...selected, upgrade])}
      image={images.CheesesticksUpgrade}
      testID={`${name}-toggle`}
    />
  );
}
