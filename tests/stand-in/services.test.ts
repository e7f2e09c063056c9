import { MockData } from 'mock-server';
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { callServices, guestToken, type Caller } from './callServices';
import { startServices, type Services } from './startServices';

const webRoot = mkdtempSync(join(tmpdir(), 'web-'));
let services: Services;
let call: Caller;

beforeAll(async () => {
  writeFileSync(join(webRoot, 'index.html'), 'the app');
  writeFileSync(join(webRoot, 'app.js'), 'the code');
  services = await startServices({ webRoot });
  call = callServices(services, await guestToken(services));
});
afterEach(() => services.recover());
afterAll(async () => {
  await services.close();
  rmSync(webRoot, { recursive: true });
});

const search = (body: object) => call('POST', '/bvdapi/v2/stores/search', body);
const ids = (stores: { store_id: string }[]) => stores.map((store) => store.store_id);

test.each([
  [{ postal_code: '75024' }, MockData.storeSearchZip75024Carryout],
  [{ city: '75093', state: 'TX' }, MockData.storeSearchZip75093Carryout],
])('the nearest stores of %j are those of the canned search', async (place, canned) => {
  const { body } = await search({ ...place, occasion_id: 'CARRYOUT', limit: 10 });
  expect(ids(body)).toEqual(ids(canned.slice(0, 10)));
});

test('a delivery address has one store, or none if it is too far away', async () => {
  const address = { occasion_id: 'DELIVERY', address1: '1 Main St', state: 'TX' };
  expect(ids((await search({ ...address, postal_code: '75024' })).body)).toEqual(['311016']);
  const far = await search({ ...address, postal_code: '79101' });
  expect(far).toEqual({ status: 404, body: { error_code: 'NotFound', message: expect.any(String) } });
  expect((await search({ city: 'New York', state: 'NY' })).body).toEqual([]);
});

test('a store’s information agrees with its search record', async () => {
  const [found] = (await search({ postal_code: '75024', limit: 1 })).body;
  const info = (await call('GET', '/bvdapi/v2/stores/311016')).body;
  expect(info).toMatchObject({
    hours: found.hours,
    metadata: found.metadata,
    payment_types: [{ type: 'cash' }, {}, {}, {}],
  });
});

test('a typed address is suggested with the details that the address form needs', async () => {
  const place = async (path: string) => (await call('GET', `/maps/api/place/${path}`)).body;
  const { predictions } = await place('autocomplete/json?types=address&input=12%20legacy%20plano%2075024');
  expect(predictions[0].description).toBe('12 Legacy Drive, Plano, TX, USA');
  const { result } = await place(`details/json?place_id=${encodeURIComponent(predictions[0].place_id)}`);
  const short = Object.fromEntries(
    result.address_components.map((part: { types: string[]; short_name: string }) => [
      part.types[0],
      part.short_name,
    ]),
  );
  expect(short).toEqual({
    street_number: '12',
    route: 'Legacy Drive',
    locality: 'Plano',
    administrative_area_level_1: 'TX',
    country: 'US',
    postal_code: '75024',
  });
});

test('every picture on a menu is drawn by these services', async () => {
  const response = await fetch(`${services.address}/content-gateway/stores/317022/menu`);
  const addresses = [...new Set((await response.text()).match(/(?<="url":")[^"]+/g))];
  expect(addresses.length).toBeGreaterThan(100);
  expect(addresses.filter((address) => !address.startsWith(services.address))).toEqual([]);
  for (const address of addresses) {
    const picture = await fetch(address);
    expect([address, picture.headers.get('content-type')]).toEqual([address, 'image/svg+xml']);
    expect(await picture.text()).toMatch(/^<svg.*<\/svg>$/s);
  }
});

test('the exported app is served from the same origin, with its page for every route', async () => {
  const page = async (path: string) => (await fetch(services.address + path)).text();
  expect(await page('/app.js')).toBe('the code');
  expect(await page('/menu/deals')).toBe('the app');
  expect(await page('/..%2f..%2fetc/passwd.txt')).toBe('the app');
});

test('faults affect only the given route and number of requests', async () => {
  const info = () => call('GET', '/bvdapi/v2/stores/311016');
  services.refuseTokenOnce('GET /stores/*');
  expect([(await info()).status, (await info()).status]).toEqual([401, 200]);

  services.fail('GET /stores/*', { status: 503, code: 'Busy', message: 'Later' });
  expect(await info()).toEqual({ status: 503, body: { error_code: 'Busy', message: 'Later' } });
  expect((await search({ postal_code: '75024' })).status).toBe(200);
  services.recover();

  services.dropConnection('GET /stores/*', 1);
  await expect(info()).rejects.toThrow('fetch failed');
  services.slowDown('GET /stores/*', 80, 1);
  const start = performance.now();
  await info();
  expect(performance.now() - start).toBeGreaterThan(75);
});

test('a reply can be lost or held back after the services have handled the request', async () => {
  const carts = '/ordering-gateway/carts';
  services.loseAnswer('POST /carts', 1);
  await expect(call('POST', carts, { storeNumber: '317022', occasion: 'CARRYOUT' })).rejects.toThrow();
  const answer = services.holdAnswer('POST /clear');
  const answers: string[] = [];
  const clearing = call('POST', `${carts}/clear`).then(() => answers.push('clear'));
  const { status } = await call('GET', carts);
  answers.push('read');
  answer();
  await clearing;
  expect([status, ...answers]).toEqual([200, 'read', 'clear']);
});

test('tests can inspect the requests, and pages from other ports can send them', async () => {
  services.forgetRequests();
  await search({ postal_code: '75024' });
  expect(services.requests('POST /stores/search')).toMatchObject([
    { status: 200, body: { postal_code: '75024' } },
  ]);
  const preflight = await fetch(`${services.address}/ordering-gateway/carts`, {
    method: 'OPTIONS',
    headers: { origin: 'http://localhost:8081', 'access-control-request-headers': 'authorization' },
  });
  expect(preflight.headers.get('access-control-allow-origin')).toBe('http://localhost:8081');
  expect(preflight.headers.get('access-control-allow-headers')).toBe('authorization');
});
