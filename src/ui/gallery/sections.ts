import { alertsSection } from './alertsSection';
import { buttonsSection } from './buttonsSection';
import { controlsSection } from './controlsSection';
import { inputsSection } from './inputsSection';
import { pickersSection } from './pickersSection';
import { sheetsSection } from './sheetsSection';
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
] as const;
