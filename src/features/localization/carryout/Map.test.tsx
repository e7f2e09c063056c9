import { render } from '@testing-library/react-native';
import type { Store } from 'client-core';
import { createRef } from 'react';
import { Provider } from 'react-redux';
import { showToast } from '#/platform/toast';
import { CustomStore } from '#/shell/store/store';
import { Map } from './Map';

jest.mock('#/platform/toast', () => ({ showToast: jest.fn() }));

const nothing = () => {};
const storeAt = (storeId: string, miles: string): Store => ({
  storeId,
  storeNumber: storeId,
  address1: '',
  city: '',
  state: '',
  postalCode: '',
  timezone: '',
  distance: { unit: 'mi', value: miles },
});

function showMap(storeList: Store[]) {
  const map = (
    <Provider store={CustomStore}>
      <Map
        storeList={storeList}
        setSelectedStore={nothing}
        storeFlatList={storeList}
        setStoreFlatList={nothing}
        userGeo={{ latitude: '', longitude: '' }}
        showUserLocation={false}
        mapRef={createRef()}
      />
    </Provider>
  );
  render(map).unmount();
}

test('a warning about a far-away nearest store appears once per search', () => {
  const notices = () => jest.mocked(showToast).mock.calls.length;
  showMap([storeAt('1', '50.0')]);
  showMap([storeAt('1', '50.0'), storeAt('2', '61')]);
  expect(notices()).toBe(1);
  showMap([storeAt('3', '49.9')]);
  expect(notices()).toBe(1);
  showMap([storeAt('1', '50.0')]);
  expect(notices()).toBe(2);
});
