import { plainLine, plainText } from './plainText';

test.each([
  ['Cookie Dough Brownie', 'Cookie Dough Brownie', 'Cookie Dough Brownie'],
  ['Caf&eacute; <b>Mocha</b>&reg;', 'Café Mocha®', 'Café Mocha®'],
  ['Sweet<br/>Tea', 'Sweet\nTea', 'Sweet Tea'],
])('%s', (html, text, line) => {
  expect([plainText(html), plainLine(html)]).toEqual([text, line]);
});

test('a missing text becomes an empty one', () => {
  expect(plainText(undefined)).toBe('');
});
