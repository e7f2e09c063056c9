/*
 * Checks that the built app loads in the shared browser and renders two known texts.
 */
import { openApp, type Road } from './support/openApp';

let road: Road;
beforeAll(async () => {
  road = await openApp();
});
afterAll(() => road.close());

test('the app starts in a browser', async () => {
  await road.page.getByText('Brevaro').waitFor();
  await road.page.getByText('6.0.17').waitFor();
});
