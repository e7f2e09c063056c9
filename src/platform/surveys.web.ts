import { recorder } from '#/platform/browser/recorded';
import type * as phone from '#/platform/surveys';

const told = recorder<typeof phone>('surveys');

export const startSurveys = told('startSurveys', async () => true);
export const setSurveyParameters = told('setSurveyParameters');
export const showSurvey = told('showSurvey', async () => {});
