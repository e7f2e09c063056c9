/** The styles of `Button`. The numbers also map back to their names. */
export const ButtonType = {
  Saucy: 0,
  SaucySecondary: 1,
  Primary: 2,
  Secondary: 3,
  0: 'Saucy',
  1: 'SaucySecondary',
  2: 'Primary',
  3: 'Secondary',
} as const;
export type ButtonType = (typeof ButtonType)['Saucy' | 'SaucySecondary' | 'Primary' | 'Secondary'];
