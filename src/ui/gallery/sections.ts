/*
 * Sets which sections the gallery has and in which order. The array decides, not the imports, so a
 * new section needs an entry in both. As a readonly tuple it can't be changed in place by typed
 * code.
 */
import { alertsSection } from './alertsSection';
import { buttonsSection } from './buttonsSection';
import { controlsSection } from './controlsSection';
import { displaySection } from './displaySection';
import { headersSection } from './headersSection';
import { iconsSection } from './iconsSection';
import { inputsSection } from './inputsSection';
import { pickersSection } from './pickersSection';
import { sheetsSection } from './sheetsSection';
import { skeletonsSection } from './skeletonsSection';
import { toastsSection } from './toastsSection';
import { typographySection } from './typographySection';

export const sections = [
  typographySection,
  buttonsSection,
  controlsSection,
  inputsSection,
  pickersSection,
  alertsSection,
  toastsSection,
  sheetsSection,
  displaySection,
  skeletonsSection,
  headersSection,
  iconsSection,
] as const;
