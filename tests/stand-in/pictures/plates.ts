import { randomFrom, strew } from './strew';
import { toppingNamed } from './toppings';

/** Sauces of pasta, and the noodles in them. */
const sauces: [RegExp, string][] = [
  [/pesto/i, '#8fa743'],
  [/buffalo/i, '#e58a3c'],
  [/marinara|spaghetti|lasagna|sausage/i, '#c2401f'],
  [/./, '#f4e0ae'],
];

/** Toppings that the name of a dish implies without naming them. */
const fillings: [RegExp, string[]][] = [
  [/garden|primavera/i, ['Green Peppers', 'Tomato', 'Mushrooms']],
  [/meaty|lasagna|meatballs/i, ['Sausage']],
  [/meat /i, ['Pepperoni', 'Sausage', 'Bacon']],
  [/smokehouse/i, ['Chicken', 'Bacon']],
];

/** A bowl of pasta from above. */
export function drawPasta(name: string): string {
  const random = randomFrom(name);
  const [, sauce = ''] = sauces.find(([words]) => words.test(name)) ?? [];
  const isShort = /mac|penne|ziti/i.test(name);
  const noodles = isShort
    ? strew([{ draw: /mac/i.test(name) ? elbow : tube, pieces: 70 }], 100, 0.95, random)
    : strands(random);
  const toppings = strew([...toppingsOf(name), { draw: basil, pieces: 3 }], 74, 1.25, random);
  return `<ellipse cx="3" cy="10" rx="139" ry="137" fill="#3b1d00" opacity=".2"/><circle r="138" fill="#fff"/><circle r="136" fill="none" stroke="#dcd6cd" stroke-width="4"/>
<circle r="114" fill="#e7e1d8"/><circle r="110" fill="${sauce}"/>${noodles}
<path d="M-44-20C-40-52 24-60 46-30C66-4 50 38 16 44C-22 50-50 20-44-20Z" fill="${sauce}" opacity="${isShort ? 0.35 : 0.92}"/>${toppings}`;
}

/** Half-moons of folded dough, with their filling along the open edge. */
export function drawMelt(name: string): string {
  const random = randomFrom(name);
  const kinds = toppingsOf(name);
  const edge = Array.from({ length: 13 }, (_, index) => {
    const angle = Math.PI * (1.06 + (index / 12) * 0.88);
    const piece = kinds[index % Math.max(1, kinds.length)]?.draw ?? '';
    const [x, y] = [112 * Math.cos(angle), 8 + 96 * Math.sin(angle)];
    return `<g transform="translate(${x.toFixed(1)} ${y.toFixed(1)}) rotate(${Math.round(random() * 360)}) scale(1.1)">${piece}</g>`;
  });
  const half = `<path d="M-128 14A128 112 0 0 1 128 14Q128 26 112 26H-112Q-128 26-128 14Z" fill="#3b1d00" opacity=".22" transform="translate(2 9)"/>
<path d="M-128 14A128 112 0 0 1 128 14Q128 26 112 26H-112Q-128 26-128 14Z" fill="#b87a35"/><path d="M-119 12A119 103 0 0 1 119 12Z" fill="#ffd978"/>${edge.join('')}
<path d="M-108 16A104 86 0 0 1 108 16Q106 27 92 27H-92Q-106 27-108 16Z" fill="#d99a4c"/><path d="M-96 14A92 74 0 0 1 96 14Q90 19 80 19H-80Q-92 19-96 14Z" fill="#edbd76"/>
<g fill="#a8652a" opacity=".5"><ellipse cx="-42" cy="-12" rx="12" ry="7"/><ellipse cx="20" cy="-34" rx="15" ry="8"/><ellipse cx="58" cy="0" rx="9" ry="6"/><ellipse cx="-8" cy="4" rx="8" ry="4"/></g>
<path d="M-70-14Q-40-52 10-54" stroke="#fff" stroke-width="6" stroke-linecap="round" fill="none" opacity=".4"/>`;
  return `<g transform="translate(-6 -14) rotate(-8)">${half}</g><g transform="translate(8 84) rotate(6)">${half}</g>`;
}

function toppingsOf(name: string) {
  const promised = fillings.find(([words]) => words.test(name))?.[1] ?? [];
  const kinds = new Set([...name.split(/[\s-]+/), ...promised].map(toppingNamed));
  return [...kinds].flatMap((kind) => (kind ? { draw: kind.draw, pieces: 6 } : []));
}

const basil = toppingNamed('Basil')?.draw ?? '';
const tube =
  '<rect x="-15" y="-5.500" width="30" height="11" rx="4" fill="#c98f35"/><rect x="-14" y="-5" width="27" height="8" rx="4" fill="#f6d588"/>';
const elbow =
  '<path d="M-11 5A12 12 0 0 1 11 5" stroke="#c98f35" stroke-width="9" fill="none"/><path d="M-11 4A12 12 0 0 1 11 4" stroke="#f9d777" stroke-width="6" fill="none"/>';

/** A nest of long noodles. */
function strands(random: () => number): string {
  const arcs = Array.from({ length: 46 }, (_, index) => {
    const radius = 16 + (index / 46) * 78 + random() * 8;
    const [from, length] = [random() * 6.28, 1.2 + random() * 2];
    const [cx, cy] = [(random() - 0.5) * 18, (random() - 0.5) * 18];
    const at = (angle: number) =>
      `${(cx + radius * Math.cos(angle)).toFixed(1)} ${(cy + radius * Math.sin(angle)).toFixed(1)}`;
    const d = `M${at(from)}A${radius.toFixed(1)} ${radius.toFixed(1)} 0 ${length > Math.PI ? 1 : 0} 1 ${at(from + length)}`;
    return `<path d="${d}" stroke="#cf9c46" stroke-width="8"/><path d="${d}" stroke="#f8dc9a" stroke-width="5"/>`;
  });
  return `<g fill="none" stroke-linecap="round">${arcs.join('')}</g>`;
}
