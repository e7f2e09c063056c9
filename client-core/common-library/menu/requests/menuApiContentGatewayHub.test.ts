import { loopbackServices } from '../../network/loopbackServices';
import { menuApiContentGateway } from '../../network/menuApiContentGateway';
import { CoreConfigActions } from '../../store/coreConfigSlice';
import { makeStore } from '../../store/makeStore';
import { aCategory, aMenu, aProduct, aVariant, privately } from '../smallMenu';
import { menuApiContentGatewayHub, type ContentGatewayMenuHubRequest } from './menuApiContentGatewayHub';

const { getContentGatewayMenuHub, getMenu } = menuApiContentGatewayHub.endpoints;

const services = loopbackServices();

const menu = aMenu({
  categories: [aCategory('Drink', [{ productCode: 'cola' }])],
  products: [
    aProduct('cola', ['No Option'], [aVariant('cola', 199, {}, privately('access-point-Web', 'N'))], {
      name: 'Cola&reg;',
    }),
  ],
});

function start() {
  const store = makeStore();
  return {
    store,
    hub: (request: Partial<ContentGatewayMenuHubRequest> = {}) =>
      store.dispatch(
        getContentGatewayMenuHub.initiate({ storeNumber: '31/10', occasion: 'CARRYOUT', ...request }),
      ),
  };
}

it("fetches a store's menu once for all its hubs, until the cache is reset", async () => {
  services.answerWith(() => ({ body: menu }));
  const { store, hub } = start();
  const first = await hub();
  const second = await hub({ filterData: { deals: 2 } });
  await hub({ occasion: 'DELIVERY' });
  expect(services.requests.map(({ method, path }) => [method, path.split('/').slice(-3)])).toEqual([
    ['GET', ['stores', '31%2F10', 'menu']],
  ]);
  expect(first.data?.categories.map(({ id, products }) => [id, products])).toEqual([
    ['deals', []],
    ['drinks', []],
  ]);
  expect(second.data).toEqual(first.data);
  expect(second.data).not.toBe(first.data);

  store.dispatch(menuApiContentGateway.util.resetApiState());
  await store.dispatch(getMenu.initiate('31/10'));
  expect(services.requests).toHaveLength(2);
});

it('shows hidden products in preview, once the hub is rebuilt', async () => {
  services.answerWith(() => ({ body: menu }));
  const { store, hub } = start();
  store.dispatch(CoreConfigActions.setIsPreviewMode(true));
  const { data } = await hub();
  expect(data?.categories[1]?.products.map(({ name }) => name)).toEqual(['Cola®']);
});

it('passes on the error of a failed menu request, and fetches the menu again next time', async () => {
  const log = jest.spyOn(console, 'warn').mockImplementation();
  services.answerWith(() => ({ status: 503, body: { code: 503, message: 'closed' } }));
  const { hub } = start();
  const { data, error } = await hub();
  expect(data).toBeUndefined();
  expect(error).toEqual({ status: 503, data: { errorCode: '503', message: 'closed' } });
  log.mockRestore();

  services.answerWith(() => ({ body: menu }));
  expect((await hub({ occasion: 'DELIVERY' })).data).toBeDefined();
});

it.each([
  ['nothing', undefined],
  ['the first half of a menu', JSON.stringify(menu).slice(0, 200)],
  ['a menu without its products', { ...menu, products: null }],
])('fetches the menu again after receiving %s', async (_name, body) => {
  const { hub } = start();
  services.answerWith(() => ({ body }));
  expect((await hub()).error).toEqual({ message: 'The reply is no menu.' });
  services.answerWith(() => ({ body: menu }));
  expect((await hub({ occasion: 'DELIVERY' })).data).toBeDefined();
});

it('uses the older menu while a newer one is loading', async () => {
  services.answerWith(() => (services.requests.length > 1 ? { body: aMenu(), delay: 100 } : { body: menu }));
  const { store, hub } = start();
  const { data: older } = await hub();
  const renewal = store.dispatch(getMenu.initiate('31/10', { forceRefetch: true }));
  expect((await hub({ occasion: 'DELIVERY' })).data).toEqual(older);
  await renewal;
});

it('requests a menu again whose answer breaks off', async () => {
  services.answerWith(() => (services.requests.length === 1 ? { status: 502 } : { body: menu }));
  expect((await start().hub()).data).toBeDefined();
});

it('requests a menu again whose answer is lost', async () => {
  jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate'] });
  services.answerWith(() => ({ body: menu, ...(services.requests.length === 1 && { delay: 60_000 }) }));
  const answer = start().hub();
  while (services.requests.length === 0) await new Promise(setImmediate);
  jest.advanceTimersByTime(5000);
  expect((await answer).data).toBeDefined();
  jest.advanceTimersByTime(60_000);
  jest.useRealTimers();
});
