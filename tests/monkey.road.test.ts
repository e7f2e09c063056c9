import { letMonkeyLoose } from './support/monkey';
import type { Road } from './support/openApp';
import { openAtStore } from './support/openAtStore';

let road: Road;
afterEach(() => road.close());

test.each([7, 2026])(
  'whatever is pressed on a bad connection, the app goes on and shows the truth (seed %i)',
  async (seed) => {
    road = await openAtStore();
    await road.page.getByTestId('MenuCategoryList').waitFor();
    expect(await letMonkeyLoose(road, seed, 40)).toEqual([]);
  },
  180_000,
);
