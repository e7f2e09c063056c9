import { act } from '@testing-library/react-native';
import { OrderActions } from 'client-core';
import { ScreenNames } from '#/foundation/settings/screenNames';
import { navigationRef } from '#/navigation/navigationRef';
import { CustomStore } from '#/shell/store/store';
import { toggleOccasion } from '#/state/appStateSlice';
import { useKeepOccasionOfOrder } from './useKeepOccasionOfOrder';
import { runInMenu } from '../../../tests/support/runInMenu';

test('a customer who only looked at delivery returns to a carryout menu', () => {
  const empty = { items: [], subtotal: 0, total: 0, fees: [], tax: [] };
  CustomStore.dispatch(OrderActions.setCart({ type: 'KORVU', ...empty, occasionId: 'CARRYOUT' }));
  runInMenu(useKeepOccasionOfOrder, [{ name: ScreenNames.Menu }, { name: ScreenNames.Home }]);
  act(() => void CustomStore.dispatch(toggleOccasion()));
  expect(CustomStore.getState().appState.occasion).toBe('DELIVERY');

  act(() => navigationRef.goBack());
  expect(CustomStore.getState().appState.occasion).toBe('CARRYOUT');
});
