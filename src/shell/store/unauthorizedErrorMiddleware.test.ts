import { cleanup } from '@testing-library/react-native';
import { beginSession, customerApiAccount, CustomerActions, korvuApiAuth } from 'client-core';
import { newProductsAPI } from '#/features/product-cards/newProductsAPI';
import { ScreenNames } from '#/foundation/settings/screenNames';
import { type CustomAlertOptions, customAlertRef } from '#/ui/customAlert';
import { CustomStore } from './store';
import { startServices, type Services } from '../../../tests/stand-in/startServices';
import { cachesToSettle, reachServices } from '../../../tests/support/reachServices';
import { runInMenu } from '../../../tests/support/runInMenu';

jest.mock('#/foundation/settings/remoteAddresses', () => ({ filterListsAddress: 'http://services/lists' }));

const { dispatch } = CustomStore;
let services: Services;
let alerts: CustomAlertOptions[];

beforeAll(async () => {
  services = await startServices();
  reachServices(services);
  services.fail('*', { status: 401 });
});
afterAll(async () => {
  await cachesToSettle();
  await services.close();
});
beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
  alerts = [];
  customAlertRef.current = { show: (options) => alerts.push(options), hide: () => undefined };
  beginSession(dispatch, { authToken: 'token', refreshToken: 'refresh', tokenType: 'korvu', isGuest: false });
});

const { customerInfo } = customerApiAccount.endpoints;
const readCustomer = () => dispatch(customerInfo.initiate(undefined, { subscribe: false }));

test('a refused session makes the app ask the customer to sign in again', async () => {
  await readCustomer();
  expect(alerts).toMatchObject([{ subTitle: 'Please sign in again', redButtonText: 'Sign In' }]);
});

test('the sign-in screen asks no further', async () => {
  runInMenu(() => undefined, [{ name: ScreenNames.SignIn }]);
  await readCustomer();
  expect(alerts).toEqual([]);
  cleanup();
});

test.each([
  ['a token grant', () => dispatch(korvuApiAuth.endpoints.korvuGuestSignIn.initiate())],
  ['a remote list', () => dispatch(newProductsAPI.endpoints.getNewProducts.initiate())],
  [
    'a customer who is signed out',
    () => {
      dispatch(CustomerActions.resetState());
      return readCustomer();
    },
  ],
])('%s that is refused shows no alert', async (_name, request) => {
  expect(await request()).toHaveProperty('error');
  expect(alerts).toEqual([]);
});
