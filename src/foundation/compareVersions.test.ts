/*
 * Checks the order of versions by sign alone, since the size of a difference carries no meaning
 * for callers.
 */
import { compareVersions } from './compareVersions';

test.each([
  ['6.0.17+1', '6.0.17', 1],
  ['6.0.17+12', '6.0.18', -1],
  ['6.1.0+1', '6.0.99', 1],
  ['6.0.17', '6.1.0', -1],
  ['6.0.17+1_ab12cd34ef56', '6.0.17+1', 0],
  ['6.0.17', '6.x', NaN],
  ['6.0.17', '', NaN],
])('%s against %s', (a, b, sign) => {
  // `toBe` compares with `Object.is`, so an expected NaN matches a NaN result, which `===` would
  // not.
  expect(Math.sign(compareVersions(a, b))).toBe(sign);
});
