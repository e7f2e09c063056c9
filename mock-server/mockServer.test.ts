/** @jest-environment jsdom */
import { buildSchema } from 'graphql';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import {
  Endpoints,
  Environments,
  Guards,
  MockData,
  Response,
  addCartItemHandler,
  customerInfoHandler,
  getCartHandler,
  initializeMockServer,
  mockServerDidHandleRequest,
  priceCartHandler,
  storeSearchHandler,
  updateCartItemHandler,
  type MockServerOptions,
  type Server,
} from './index';

const staging = Environments.Staging;
let server: Server;

/**
 * The options come last, so a test can override the environment. In Mirage's test environment,
 * replies come without the usual delay and logging is off.
 */
function start(options: MockServerOptions = {}) {
  server = initializeMockServer({ environment: 'test', ...options });
  return server;
}

afterEach(() => server.shutdown());

/**
 * Waits for `readyState` 4 and not for `loadend`, because the default platform removes the
 * `onloadend` handler from new requests. An error thrown by `open` or `send` inside the promise's
 * executor becomes a rejection, which the test of unlisted addresses relies on.
 */
function send(method: string, address: string, body?: string) {
  return new Promise<{ status: number; body: unknown }>((resolve) => {
    const request = new XMLHttpRequest();
    request.onreadystatechange = () => {
      if (request.readyState !== 4) return;
      // A failed request has an empty body, which `JSON.parse` would refuse, so it is read as
      // null.
      resolve({ status: request.status, body: JSON.parse(request.responseText || 'null') });
    };
    request.open(method, address);
    request.send(body);
  });
}

// The store number in a path doesn't select the record: a request for store 317022 gets the
// default record of 311016. A query string doesn't keep a route from matching either.
test.each([
  ['GET', '/customer-gateway/v1/customer', MockData.customerInfoGuest],
  ['POST', '/bvdapi/v1/korvu-guest?key=k', MockData.korvuGuestSignIn],
  ['POST', '/bvdapi/v2/stores/search', MockData.storeSearchZip75024Carryout],
  ['POST', '/ordering-gateway/carts', MockData.createCustomerCartCarryoutStore311016],
  ['GET', '/ordering-gateway/carts?channel=WEB', MockData.getCartTollanPizzaCarryoutStore311016],
  ['GET', '/content-gateway/stores/027278/menu', MockData.getMenuStore311016],
  ['GET', '/bvdapi/v2/stores/317022', MockData.storeInfo311016],
  ['POST', '/ordering-gateway/carts/items', MockData.addCartItemTollanPizzaCarryoutStore311016],
])('by default, %s %s gets its canned reply', async (method, path, expected) => {
  start();
  // The expected record takes the same way through JSON as the reply, so both are compared in the
  // form in which they arrive.
  expect((await send(method, staging + path)).body).toEqual(JSON.parse(JSON.stringify(expected)));
});

test('a caller’s reply is merged into the default one, a list replaces it, and the canned data stay the same', async () => {
  // The merge covers only the top level. This `cart` replaces the canned one as a whole, so the
  // reply equals `own` exactly.
  const own = { cart: { cartId: 'mine' } };
  const [first] = MockData.storeSearchZip75093Carryout;
  start({
    baseUrl: '',
    handlers: [
      getCartHandler(own),
      updateCartItemHandler(),
      storeSearchHandler(first ? [first] : []),
      customerInfoHandler({ phone: '1' }),
      customerInfoHandler(new Response(500)),
    ],
  });

  expect((await send('GET', '/ordering-gateway/carts')).body).toEqual(own);
  // No default route has this method and address, so the caller's handler is added as a new route.
  expect((await send('PUT', '/ordering-gateway/carts/items')).status).toBe(200);
  expect((await send('POST', '/bvdapi/v2/stores/search')).body).toHaveLength(1);
  // Only the data of a handler are merged into an existing route. The default customer route has
  // no custom response and doesn't take over the one with status 500.
  expect((await send('GET', '/customer-gateway/v1/customer')).status).toBe(200);
  expect(MockData.customerInfoGuest.phone).toBe('');
  expect(MockData.getCartTollanPizzaCarryoutStore311016.cart.cartId).not.toBe('mine');

  // Changes to a default route also apply to later starts.
  start({ baseUrl: '' });
  // The list of defaults is copied for each start, but its route objects are shared, so the merged
  // cart is still there. The test of the default replies must therefore run before this one.
  expect((await send('GET', '/ordering-gateway/carts')).body).toEqual(own);
});

// Without defaults there is no route to merge into, so the handler is taken whole, including its
// custom response.
test('without the defaults, a caller’s complete response is served', async () => {
  start({ useDefaultHandlers: false, handlers: [customerInfoHandler(new Response(503, {}, { code: 1 }))] });
  expect(await send('GET', `${staging}/customer-gateway/v1/customer`)).toEqual({
    status: 503,
    body: { code: 1 },
  });
});

describe('with a network', () => {
  const network = createServer((_, response) => {
    // The page has another origin than this server, so jsdom hands over the reply only with this
    // header. The body is quoted because `send` parses it as JSON.
    response.writeHead(200, { 'access-control-allow-origin': '*' }).end('"network"');
  });
  let port = 0;
  beforeAll(async () => {
    // Port 0 lets the system choose a free port, which is known only once the server listens.
    // Addresses must therefore be built inside the tests, since `port` is still 0 while they are
    // being declared.
    await new Promise<void>((resolve) => network.listen(0, '127.0.0.1', resolve));
    port = (network.address() as AddressInfo).port;
  });
  afterAll(() => network.close());

  test('requests without a route reach it, on every host', async () => {
    const services = `http://localhost:${port}`;
    start({ baseUrl: services });
    expect((await send('GET', `${services}/ordering-gateway/carts`)).body).toHaveProperty('cart');
    expect((await send('GET', `${services}/unknown`)).body).toBe('network');
    // This is the same server under another host name. It isn't among the hosts of the routes, so
    // it tests the rule for all other hosts.
    expect((await send('GET', `http://127.0.0.1:${port}/picture.png`)).body).toBe('network');

    // The page's own host also counts as a network, although nothing answers there in this test.
    const report = jest.spyOn(console, 'error').mockImplementation();
    // Status 0 shows that the request was let through and found no server. If it had been stopped
    // for lack of a route, `send` would have rejected.
    expect((await send('GET', '/unknown')).status).toBe(0);
    start();
    expect((await send('GET', '/ordering-gateway/carts')).body).toHaveProperty('cart');
    expect((await send('GET', '/unknown')).status).toBe(0);
    report.mockRestore();
  });

  test('only the listed addresses reach it when all other requests are to be reported', async () => {
    start({ errorOnUnIntercepted: true, passThrough: [`http://127.0.0.1:${port}/*`] });
    expect((await send('GET', `http://127.0.0.1:${port}/a/b`)).body).toBe('network');
    await expect(send('GET', `${staging}/unknown`)).rejects.toThrow('no route defined');
  });
});

test('a tracking server knows which addresses it has answered', async () => {
  start({ trackRequests: true });
  expect(mockServerDidHandleRequest({ server, endpoint: Endpoints.GetCart })).toBe(false);
  await send('POST', `${staging}/ordering-gateway/carts/items`, '{}');
  // The check looks for the address as a part of the requested one and ignores the method. A POST
  // to `/ordering-gateway/carts/items` therefore also counts for the cart's address.
  expect(mockServerDidHandleRequest({ server, endpoint: Endpoints.GetCart })).toBe(true);
  expect(mockServerDidHandleRequest({ server, endpoint: Endpoints.StoreInfo })).toBe(false);
});

test('menu queries are resolved by the caller’s schema', async () => {
  start({
    graphQL: {
      graphqlSchema: buildSchema('type Query { menu: String }'),
      resolverMap: { Query: { menu: () => 'pizza' } },
    },
  });
  const body = JSON.stringify({ query: '{ menu }' });
  expect((await send('POST', staging + Endpoints.GraphQL, body)).body).toEqual({ data: { menu: 'pizza' } });
});

test('the factories accept data, complete responses and prices', () => {
  const answer = new Response(404);
  expect(addCartItemHandler(null, 50)).toEqual({
    method: 'post',
    url: '/ordering-gateway/carts/items',
    data: MockData.addCartItemTollanPizzaCarryoutStore311016,
    timing: 50,
  });
  // Only a partial match is possible, because the handler keeps its canned data next to the
  // response.
  expect(getCartHandler(answer)).toMatchObject({ customResponse: answer });
  expect(getCartHandler({}).data).toEqual({});
  expect(priceCartHandler(2500).data).toEqual({ price: 2500 });
  expect(priceCartHandler(0).data).toEqual({ price: 1839 });
});

// The method must be in upper case, and PATCH isn't accepted. `requestBody` may be null or empty,
// but it must be present.
test.each([
  [{ method: 'GET', url: '/a', requestBody: null }, true],
  [{ method: 'POST', url: '/a', requestBody: '' }, true],
  [{ method: 'post', url: '/a', requestBody: '' }, false],
  [{ method: 'GET', url: '/a' }, false],
  [{ method: 'PATCH', url: '/a', requestBody: null }, false],
  [null, false],
])('%j is a request that the server handled: %s', (value, expected) => {
  expect(Guards.isFakeRequest(value)).toBe(expected);
});
