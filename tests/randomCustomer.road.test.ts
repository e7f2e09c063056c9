import type { Road } from './support/openApp';
import { openAtStore } from './support/openAtStore';
import { orderAtRandom } from './support/randomCustomer';

let road: Road;
afterEach(() => road.close());

test.each([21, 22])(
  'the store gets exactly the order that the screen showed, and only once (seed %i)',
  async (seed) => {
    road = await openAtStore({ isMember: true, timezoneId: 'America/Chicago' });
    await road.page.getByTestId('MenuCategoryList').waitFor();
    expect(await orderAtRandom(road, seed, 2)).toEqual([]);
  },
  240_000,
);
