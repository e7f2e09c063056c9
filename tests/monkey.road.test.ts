import { letMonkeyLoose } from './support/monkey';
import type { Road } from './support/openApp';
import { openAtStore } from './support/openAtStore';

let road: Road;
afterEach(() => road.close());

test.each([7, 2026])(
  'after random presses on a bad connection, the app still works and shows the real cart (seed %i)',
  async (seed) => {
    road = await openAtStore();
    await road.page.getByTestId('MenuCategoryList').waitFor();
    expect(await letMonkeyLoose(road, seed, 40)).toEqual([]);
  },
  180_000,
);
