/**
 * Keeps one table of state names and postal codes and derives lookups and picker lists from it.
 * The table has 60 rows: the empty pair, fifty states and nine other areas. Everything is computed
 * once on load, and the lists follow the order of the rows, so a new row belongs at its
 * alphabetical place. Names and codes must both stay unique, since a repeated key would overwrite
 * an earlier entry in one of the lookups.
 */
const namesAndCodes = [
  ['', ''],
  ['Alabama', 'AL'],
  ['Alaska', 'AK'],
  ['American Samoa', 'AS'],
  ['Arizona', 'AZ'],
  ['Arkansas', 'AR'],
  ['California', 'CA'],
  ['Colorado', 'CO'],
  ['Connecticut', 'CT'],
  ['Delaware', 'DE'],
  ['District Of Columbia', 'DC'],
  ['Federated States Of Micronesia', 'FM'],
  ['Florida', 'FL'],
  ['Georgia', 'GA'],
  ['Guam', 'GU'],
  ['Hawaii', 'HI'],
  ['Idaho', 'ID'],
  ['Illinois', 'IL'],
  ['Indiana', 'IN'],
  ['Iowa', 'IA'],
  ['Kansas', 'KS'],
  ['Kentucky', 'KY'],
  ['Louisiana', 'LA'],
  ['Maine', 'ME'],
  ['Marshall Islands', 'MH'],
  ['Maryland', 'MD'],
  ['Massachusetts', 'MA'],
  ['Michigan', 'MI'],
  ['Minnesota', 'MN'],
  ['Mississippi', 'MS'],
  ['Missouri', 'MO'],
  ['Montana', 'MT'],
  ['Nebraska', 'NE'],
  ['Nevada', 'NV'],
  ['New Hampshire', 'NH'],
  ['New Jersey', 'NJ'],
  ['New Mexico', 'NM'],
  ['New York', 'NY'],
  ['North Carolina', 'NC'],
  ['North Dakota', 'ND'],
  ['Northern Mariana Islands', 'MP'],
  ['Ohio', 'OH'],
  ['Oklahoma', 'OK'],
  ['Oregon', 'OR'],
  ['Palau', 'PW'],
  ['Pennsylvania', 'PA'],
  ['Puerto Rico', 'PR'],
  ['Rhode Island', 'RI'],
  ['South Carolina', 'SC'],
  ['South Dakota', 'SD'],
  ['Tennessee', 'TN'],
  ['Texas', 'TX'],
  ['Utah', 'UT'],
  ['Vermont', 'VT'],
  ['Virgin Islands', 'VI'],
  ['Virginia', 'VA'],
  ['Washington', 'WA'],
  ['West Virginia', 'WV'],
  ['Wisconsin', 'WI'],
  ['Wyoming', 'WY'],
] as const;

/**
 * Codes in the table that aren't states. A new area must be added here too, or it would appear in
 * both filtered lists. Puerto Rico is in the set, yet `states` lets it through while
 * `stateAbbreviations` doesn't: 52 names against 51 codes. From Puerto Rico on, the same index
 * therefore no longer means the same place in both; use the lookups to pair a name with its code.
 */
const areas = new Set(['AS', 'DC', 'FM', 'GU', 'MH', 'MP', 'PW', 'PR', 'VI']);

/** Name to postal code; the empty pair comes first, so that a picker starts without a choice. */
export const statesHash: Readonly<Record<string, string>> = Object.fromEntries(namesAndCodes);

/** Postal code to name. */
export const statesHashInverted: Readonly<Record<string, string>> = Object.fromEntries(
  namesAndCodes.map(([name, code]) => [code, name]),
);

/**
 * Unfiltered, so it includes the empty pair and all the areas.
 */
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
