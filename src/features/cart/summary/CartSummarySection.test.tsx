import { screen } from '@testing-library/react-native';
import { type Cart, DiningOccasion, OrderActions } from 'client-core';
import { testIds } from '#/foundation/texts/testIds';
import { CustomStore } from '#/shell/store/store';
import { setOccasion } from '#/state/appStateSlice';
import { CartSummarySection } from './CartSummarySection';
import { showInMenu } from '../../../../tests/support/runInMenu';

const cart: Cart = {
  type: 'KORVU',
  items: [],
  subtotal: 123450,
  total: 125000,
  fees: [
    { name: 'DELIVERY FEE', amount: 300 },
    { name: 'BAG FEE', amount: 0 },
  ],
  tax: [
    { name: 'STATE TAX', amount: 0 },
    { name: 'STATE TAX', amount: 0 },
  ],
  tip: 200,
  discountedAmount: 350,
};

type Case = [name: string, change: Partial<Cart>, occasion: DiningOccasion, isUpdateTipLoading: boolean];

test.each<[...Case, string[]]>([
  [
    'everything',
    {},
    DiningOccasion.DELIVERY,
    false,
    [
      'Subtotal $1,234.50',
      'Delivery Fee $3.00',
      'Bag Fee $0.00',
      'Driver Tip $2.00',
      'Discounted Amount $3.50',
      'State Tax $0.00',
      'State Tax $0.00',
      'Total $1,250.00',
    ],
  ],
  [
    'no fee, no discount and a tip for the team',
    { fees: [{ name: 'DELIVERY FEE', amount: 0 }], tax: [], discountedAmount: 0 },
    DiningOccasion.CARRYOUT,
    false,
    ['Subtotal $1,234.50', 'Team Member Tip $2.00', 'Total $1,250.00'],
  ],
  [
    'a tip that is changing',
    { fees: [], tax: [], discountedAmount: 0 },
    DiningOccasion.CARRYOUT,
    true,
    ['Subtotal $1,234.50', 'Total'],
  ],
])('an order with %s', (_name, change, occasion, isUpdateTipLoading, rows) => {
  CustomStore.dispatch(OrderActions.setCart({ ...cart, ...change }));
  CustomStore.dispatch(setOccasion(occasion));
  showInMenu(<CartSummarySection isUpdateTipLoading={isUpdateTipLoading} />);

  const text = (id: RegExp | string) => screen.queryAllByTestId(id).map(({ props }) => props.children);
  const titles = text(/SummarySectionTitleCart$/);
  const values = text(/SummarySectionValueCart$/);
  const total = ['Total', ...text(testIds.cart.summarySection.totalValue)].join(' ');
  expect([...titles.map((title, index) => `${title} ${values[index]}`), total]).toEqual(rows);
  expect(screen.queryAllByText('Not a driver tip')).toHaveLength(change.fees ? 0 : 1);
});
