import { randomFrom, strew } from './strew';
import { toppingNamed } from './toppings';

type PizzaLook = { crust: string; sauce: string; toppings: string[]; seed: string };

type Colors = { rim: string; edge: string; width: number };

const crusts: [RegExp, Colors][] = [
  [/thin|tavern|cracker|cauli/i, { rim: '#d9a253', edge: '#a86a25', width: 9 }],
  [/pan|deep|detroit/i, { rim: '#c98636', edge: '#8d4f17', width: 17 }],
  [/stuffed|filled/i, { rim: '#e8b764', edge: '#b97a2e', width: 25 }],
  [/./, { rim: '#e3ac5c', edge: '#b27430', width: 19 }],
];

const sauces: [RegExp, string][] = [
  [/alfredo|garlic|white|ranch|creamy/i, '#f1e3bd'],
  [/barbe|bbq/i, '#5e2413'],
  [/buffalo/i, '#d9561c'],
  [/pesto/i, '#6f8f35'],
  [/./, '#b8321a'],
];

/** A pizza from above, centered at the origin and 300 wide. */
export function drawPizza({ crust, sauce, toppings, seed }: PizzaLook): string {
  const random = randomFrom(seed);
  const { rim, edge, width } = pick(crusts, crust);
  const inner = 142 - width;
  const cheese = inner - 5;
  return `<defs>
<radialGradient id="crust"><stop offset=".78" stop-color="${rim}"/><stop offset=".9" stop-color="${lighter(rim)}"/><stop offset="1" stop-color="${edge}"/></radialGradient>
<radialGradient id="cheese"><stop offset="0" stop-color="#ffe39a"/><stop offset=".75" stop-color="#fbcf6e"/><stop offset="1" stop-color="#eeb04a"/></radialGradient>
</defs>
<ellipse cx="2" cy="9" rx="143" ry="141" fill="#3b1d00" opacity=".2"/>
<path d="${blob(142, 2.2, random)}" fill="url(#crust)"/>
${spots(16, () => [inner + width * (0.3 + random() * 0.4), 2 + random() * width * 0.2], '#8a4a12', 0.22, random)}
<path d="${blob(inner, 2, random)}" fill="${pick(sauces, sauce)}"/>
<path d="${blob(cheese, 4, random)}" fill="url(#cheese)"/>
${spots(26, () => [cheese * 0.86 * Math.sqrt(random()), 5 + random() * 11], '#fff3c9', 0.5, random)}
${spots(18, () => [cheese * 0.95 * Math.sqrt(random()), 2 + random() * 5], '#d98a2b', 0.4, random)}
${scatter(toppings, cheese - 13, random)}
<g stroke="#7a4210" stroke-width="1.4" opacity=".3">${[0, 45, 90, 135].map((turn) => `<path d="M-138 0H138" transform="rotate(${turn + 11})"/>`).join('')}</g>`;
}

function scatter(names: string[], radius: number, random: () => number): string {
  const kinds = [...new Set(names.map(toppingNamed))].filter((topping) => topping !== undefined);
  const share = 1.5 / Math.max(1, kinds.length ** 0.55);
  const shares = kinds.map(({ draw, pieces }) => ({ draw, pieces: Math.round(pieces * share) }));
  return strew(shares, radius, kinds.length > 3 ? 0.95 : 1.08, random);
}

/** A slightly uneven circle, as if made by hand. */
function blob(radius: number, wobble: number, random: () => number): string {
  const count = 18;
  const points = Array.from({ length: count }, (_, index) => {
    const distance = radius + (random() - 0.5) * 2 * wobble;
    const angle = (index / count) * 2 * Math.PI;
    return [distance * Math.cos(angle), distance * Math.sin(angle)] as const;
  });
  const middle = (index: number) => {
    const [x1 = 0, y1 = 0] = points[index % count] ?? [];
    const [x2 = 0, y2 = 0] = points[(index + 1) % count] ?? [];
    return `${((x1 + x2) / 2).toFixed(1)} ${((y1 + y2) / 2).toFixed(1)}`;
  };
  const curves = points.map((_, index) => {
    const [x = 0, y = 0] = points[(index + 1) % count] ?? [];
    return `Q${x.toFixed(1)} ${y.toFixed(1)} ${middle(index + 1)}`;
  });
  return `M${middle(0)}${curves.join('')}z`;
}

function spots(
  count: number,
  place: () => [distance: number, size: number],
  color: string,
  opacity: number,
  random: () => number,
): string {
  const circles = Array.from({ length: count }, () => {
    const [distance, size] = place();
    const angle = random() * 2 * Math.PI;
    const x = (distance * Math.cos(angle)).toFixed(1);
    const y = (distance * Math.sin(angle)).toFixed(1);
    return `<ellipse cx="${x}" cy="${y}" rx="${size.toFixed(1)}" ry="${(size * 0.7).toFixed(1)}"/>`;
  });
  return `<g fill="${color}" opacity="${opacity}">${circles.join('')}</g>`;
}

function pick<Value>(table: [RegExp, Value][], name: string): Value {
  const found = table.find(([words]) => words.test(name || ' '));
  if (!found) throw new Error(`Nothing fits ${name}.`);
  return found[1];
}

function lighter(color: string): string {
  const channels = [1, 3, 5].map((start) => Math.min(255, parseInt(color.slice(start, start + 2), 16) + 22));
  return `#${channels.map((channel) => channel.toString(16).padStart(2, '0')).join('')}`;
}
