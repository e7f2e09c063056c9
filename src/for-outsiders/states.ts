import { statesHash } from '#/foundation/forms/states';

const namesAndCodes = Object.entries(statesHash);
const areas = new Set(['AS', 'DC', 'FM', 'GU', 'MH', 'MP', 'PW', 'PR', 'VI']);

export const stateNamesAndAbbreviations = namesAndCodes.map(([name, abbreviation]) => ({
  name,
  abbreviation,
}));

/** Names of the fifty states and Puerto Rico, after the empty text. */
export const states: readonly string[] = namesAndCodes
  .filter(([, code]) => code === 'PR' || !areas.has(code))
  .map(([name]) => name);

/** Codes of the fifty states, after the empty text. */
export const stateAbbreviations: readonly string[] = namesAndCodes
  .map(([, code]) => code)
  .filter((code) => !areas.has(code));
