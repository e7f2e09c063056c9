import * as pieces from './pieces';
import { randomFrom, strew } from './strew';

/** The pieces are spread over a disc, by default as wide as the tray, or lie side by side. */
type Serving = { piece: string; count: number; size?: number; spread?: number; inRow?: boolean };

const servings: [RegExp, Serving][] = [
  [/fries/i, { piece: pieces.fry, count: 42, spread: 66 }],
  [/brownie/i, { piece: pieces.brownie, count: 5, size: 1.15, spread: 62 }],
  [/tiramisu/i, { piece: pieces.tiramisu, count: 4, size: 1.2, spread: 62 }],
  [/lava/i, { piece: pieces.lavaCake, count: 3, size: 1.2, spread: 62 }],
  [/boneless/i, { piece: pieces.nugget, count: 13 }],
  [/wing/i, { piece: pieces.wing, count: 11, size: 0.94 }],
  [/tender/i, { piece: pieces.tender, count: 5, size: 1.3, inRow: true }],
  [/onion ring/i, { piece: pieces.ring, count: 11 }],
  [/popper/i, { piece: pieces.popper, count: 12 }],
  [/tots/i, { piece: pieces.tot, count: 19 }],
  [/mac & cheese bites/i, { piece: pieces.macBite, count: 18 }],
  [/donut holes/i, { piece: pieces.donutHole, count: 17 }],
  [/donut/i, { piece: pieces.donutBite, count: 17 }],
  [/dippers/i, { piece: pieces.doughDipper, count: 18 }],
  [/knot/i, { piece: pieces.knot, count: 8, size: 1.1 }],
  [/rolls/i, { piece: pieces.roll, count: 7, size: 1.1 }],
  [/mozzarella/i, { piece: pieces.mozzarellaFinger, count: 5, inRow: true }],
  [/cinnamon/i, { piece: pieces.cinnamonStick, count: 5, inRow: true }],
  [/cheese stick|cheesy/i, { piece: pieces.cheeseStick, count: 5, inRow: true }],
  [/bread/i, { piece: pieces.breadstick, count: 5, inRow: true }],
];

/** Food that is served by the piece, in a paper-lined tray from above. Undefined for other food. */
export function drawTray(name: string): string | undefined {
  const [, serving] = servings.find(([words]) => words.test(name)) ?? [];
  if (!serving) return undefined;
  const random = randomFrom(name);
  return `<rect x="-132" y="-103" width="270" height="226" rx="44" fill="#3b1d00" opacity=".2"/>
<rect x="-136" y="-114" width="272" height="228" rx="44" fill="#d21a20"/><rect x="-125" y="-103" width="250" height="206" rx="34" fill="#fdf3e0"/>
<path d="M-125-60H125M-125 0H125M-125 60H125M-75-103V103M-25-103V103M25-103V103M75-103V103" stroke="#e8a39b" stroke-width="5" opacity=".35"/>
${serving.inRow ? inRow(serving, random) : heaped(serving, random)}`;
}

function heaped({ piece, count, size = 1, spread = 82 }: Serving, random: () => number): string {
  return `<g transform="scale(1.16 .94)">${strew([{ draw: piece, pieces: count }], spread, size, random)}</g>`;
}

function inRow({ piece, count, size = 1.25 }: Serving, random: () => number): string {
  return Array.from({ length: count }, (_, index) => {
    const x = (index - (count - 1) / 2) * 44;
    const y = (random() - 0.5) * 14;
    const turn = 90 + (random() - 0.5) * 12;
    return `<g transform="translate(${x} ${y.toFixed(1)}) rotate(${turn.toFixed(1)}) scale(${size})">${piece}</g>`;
  }).join('');
}
