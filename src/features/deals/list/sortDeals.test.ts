/*
 * Checks the order of the ids that both ways of sorting produce.
 */
import { sortByPosition, sortByPriority } from './sortDeals';

const deal = (id: string, outOfStock = false) => ({ id, displayOrder: 0, outOfStock });
const deals = ['A', 'B', 'C'].map((id) => deal(id));
const lineup = deal('lineup');
const idsOf = (sorted: { id: string }[]) => sorted.map(({ id }) => id).join(' ');

test('deals of the rules come before the lineup, and sold-out ones last', () => {
  const rules = [{ bundleCode: ['B'] }, { bundleCode: 'A' }];
  expect(idsOf(sortByPriority(deals, lineup, rules))).toBe('B A lineup C');
  expect(idsOf(sortByPriority([deal('A', true), deal('B')], lineup, rules))).toBe('B lineup A');
});

// In the first row there are four cards, so "middle" is 4 / 2 = 2. C takes 2, the lineup 0 and A
// 1; B finds 0, 1 and 2 taken and gets 3.
test.each([
  ['C', 'middle', 'lineup A C B'],
  ['C', 'bottom', 'lineup A B C'],
  ['lineup', 3, 'A B C lineup'],
  ['none', 1, 'lineup A B C'],
])('%s at "%s" gives %s', (bundleCode, position, order) => {
  expect(idsOf(sortByPosition(deals, lineup, [{ bundleCode, position }]))).toBe(order);
});
