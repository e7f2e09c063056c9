import { NativeModules } from 'react-native';
import { quietly } from '#/platform/quietly';

type SurveyParameters = Record<string, string | number | boolean>;

/** The survey service's native module isn't part of this repository. Builds without it show no surveys. */
type SurveyModule = {
  initialize(key: string): Promise<void>;
  setCustomParameters(parameters: SurveyParameters): void;
  showForm(formId: string): Promise<void>;
};

const surveys: SurveyModule | undefined = NativeModules.MedalliaDigital;

/** Resolves to whether surveys can be shown. Rejects when the service fails to start. */
export async function startSurveys(key: string): Promise<boolean> {
  if (!surveys) return false;
  await surveys.initialize(key);
  return true;
}

/** Passes on facts about the customer and the screen, which decide what survey is shown. */
export function setSurveyParameters(parameters: SurveyParameters): void {
  void quietly(() => surveys?.setCustomParameters(parameters));
}

/** Opens one form. Rejects when it can't be shown. */
export async function showSurvey(formId: string): Promise<void> {
  if (!surveys) throw new Error('This build has no surveys');
  await surveys.showForm(formId);
}
