type Kind = { draw: string; pieces: number };

/** Spreads all pieces evenly over a disc, like the seeds of a sunflower, and mixes their kinds. */
export function strew(kinds: Kind[], radius: number, size: number, random: () => number): string {
  // Unique, because one picture can show several dishes.
  const id = `s${Math.floor(random() * 1e9).toString(36)}`;
  const pieces = shuffle(
    kinds.flatMap((kind, place) => Array<number>(kind.pieces).fill(place)),
    random,
  );
  const turn = random() * 360;
  const uses = pieces.map((place, index) => {
    const distance = radius * Math.sqrt((index + 0.5) / pieces.length);
    const angle = index * 2.39996 + turn + (random() - 0.5) * 0.25;
    const x = (distance * Math.cos(angle)).toFixed(1);
    const y = (distance * Math.sin(angle)).toFixed(1);
    return `<use href="#${id}${place}" transform="translate(${x} ${y}) rotate(${Math.round(random() * 360)}) scale(${size})"/>`;
  });
  const definitions = kinds.map((kind, place) => `<g id="${id}${place}">${kind.draw}</g>`);
  return `<defs>${definitions.join('')}</defs>${shuffle(uses, random).join('')}`;
}

/** The same numbers for the same seed, so that a picture stays as it is. */
export function randomFrom(seed: string): () => number {
  let state = 2166136261;
  for (const character of seed) state = Math.imul(state ^ character.charCodeAt(0), 16777619);
  return () => {
    state = (Math.imul(state, 1664525) + 1013904223) | 0;
    return (state >>> 8) / 2 ** 24;
  };
}

function shuffle<Item>(items: Item[], random: () => number): Item[] {
  return items
    .map((item) => [random(), item] as const)
    .sort(([one], [other]) => one - other)
    .map(([, item]) => item);
}
