import { enterAmount } from './enterAmount';

test.each([
  { what: 'a digit at the right', cents: 5, text: '$0.050', entered: 50 },
  { what: 'a digit before the dollar sign', cents: 5, text: '0$0.05', entered: 50 },
  { what: 'a digit among the others', cents: 1234, text: '$152.34', entered: 12345 },
  { what: 'a sign that is no digit', cents: 1234, text: '$12.-34', entered: 1234 },
  { what: 'a deletion at the right', cents: 123456, text: '$1,234.5', entered: 12345 },
  { what: 'a deletion at the left', cents: 1234, text: '12.34', entered: 123 },
  { what: 'two digits before the field shows the first', cents: 5, text: '$0.0055', entered: 55 },
  { what: 'an amount in place of another', cents: 1234, text: '5', entered: 5 },
  { what: 'nothing', cents: 1234, text: '', entered: 0 },
])('$what', ({ cents, text, entered }) => expect(enterAmount(cents, text)).toBe(entered));
