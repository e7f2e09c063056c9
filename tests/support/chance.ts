import type { Road } from './openApp';

export type Chance = ReturnType<typeof chance>;

/** Random choices that are the same for the same seed. */
export function chance(seed: number) {
  let state = seed;
  const random = () => {
    state = (state * 48_271) % 2_147_483_647;
    return state / 2_147_483_647;
  };
  return {
    /** From 0 to 1. */
    random,
    oneOf: <Item>(items: readonly Item[]) => items[Math.floor(random() * items.length)],
  };
}

/** Makes a request fail as on a bad network. By default, the next one of any kind. */
export function disturb({ services }: Pick<Road, 'services'>, random: () => number, route = '*'): void {
  const kind = random();
  if (kind < 0.2) services.fail(route, {}, 1);
  else if (kind < 0.4) services.dropConnection(route, 1);
  else if (kind < 0.6) services.loseAnswer(route, 1);
  else if (kind < 0.8) services.delayAnswer(route, 1500, 2);
  else services.slowDown(route, 1500, 2);
}
