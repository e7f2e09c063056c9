import type { ImageRequireSource } from 'react-native';
import { remoteImageUriPrefix } from '../settings/remoteAddresses';

/** The pictures that come with the app. */
export const pictures = builtIn({
  BannerLeanPlaceholder: require('../../../assets/images/placeholders/BannerLeanPlaceholder.png'),
  BannerPlaceholder: require('../../../assets/images/placeholders/BannerPlaceholder.png'),
  CauliCrust: require('../../../assets/images/CauliCrust.png'),
  Cheese: require('../../../assets/images/Cheese.png'),
  Cheeses: require('../../../assets/images/Cheeses.png'),
  CheesesticksUpgrade: require('../../../assets/images/CheesesticksUpgrade.png'),
  CircularPlaceholder: require('../../../assets/images/placeholders/CircularPlaceholder.png'),
  CYOPizza: require('../../../assets/images/CYOPizza.png'),
  DefaultHeroImage: require('../../../assets/images/defaultHeroImage.png'),
  ExampleImage: require('../../../assets/images/pizzaPlaceholder.png'),
  GlutenFree: require('../../../assets/images/GlutenFree.png'),
  HalfCardPlaceholder: require('../../../assets/images/placeholders/HalfCardPlaceholder.png'),
  HandTossed: require('../../../assets/images/HandTossed.png'),
  HowToEarnLockup: require('../../../assets/images/HowToEarnLockup.png'),
  VellLaneLogo: require('../../../assets/images/VellLane.png'),
  MarkerNotSelected: require('../../../assets/images/marker-not-selected.png'),
  MarkerSelected: require('../../../assets/images/marker-selected.png'),
  MarqueePlaceholder: require('../../../assets/images/placeholders/MarqueePlaceholder.png'),
  MeatZestorsOverhead: require('../../../assets/images/MeatZestorsOverhead.png'),
  MeatZestorsPizza: require('../../../assets/images/MeatZestorsPizza.png'),
  MenuHubDips: require('../../../assets/images/MenuHubDips.png'),
  PanCrust: require('../../../assets/images/PanCrust.png'),
  BrevaroBox: require('../../../assets/images/BrevaroBox.png'),
  SizeLarge: require('../../../assets/images/sizeLarge.png'),
  SizeMedium: require('../../../assets/images/sizeMedium.png'),
  SizeSmall: require('../../../assets/images/sizeSmall.png'),
  FilledCrust: require('../../../assets/images/FilledCrust.png'),
  ThinCrust: require('../../../assets/images/ThinCrust.png'),
});

export const images = {
  ...pictures,
  /** Not a picture, but the address of the product pictures. Append "/" and the file's name. */
  remoteImageUriPrefix,
};

function builtIn<Name extends string>(table: Record<Name, ImageRequireSource>) {
  return table;
}
