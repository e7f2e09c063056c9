import { foodIcons } from './foodIcons';
import { drawPizza } from './pizza';
import { drawMelt, drawPasta } from './plates';
import { randomFrom } from './strew';
import { drawTray } from './trays';

/** SVG code, centered at the origin and at most 300 wide. */
export type Drawing = string;

const icons: [RegExp, string][] = [
  [/salad/i, 'green-salad'],
  [/sandwich/i, 'sandwich'],
  [/cookie/i, 'cookie'],
  [/chocolate/i, 'chocolate-bar'],
  [/cheesecake/i, 'shortcake'],
  [/cake/i, 'cupcake'],
  [/milk/i, 'glass-of-milk'],
  [/juice/i, 'beverage-box'],
  [/drink|coffee|brew|tea\b|lemonade/i, 'cup-with-straw'],
  [/lunch|box/i, 'bento-box'],
  [/./, 'fork-and-knife-with-plate'],
];

/** Colors of sauces, and of the herbs or crumbs in them. */
const dips: [RegExp, string, string?][] = [
  [/marinara|tomato|ketchup|salsa/i, '#b8321a'],
  [/pesto|cucumber/i, '#7c9a3c'],
  [/buffalo|hot|fire|sriracha/i, '#e0601c'],
  [/barbe|bbq|teriyaki/i, '#5e2413'],
  [/honey|mustard|cheddar|nacho/i, '#eab02e'],
  [/blue/i, '#eef0e8', '#7f93a8'],
  [/ranch/i, '#f6efdc', '#5d7f2c'],
  [/butter/i, '#f4d675', '#5d7f2c'],
  [/icing|vanilla/i, '#fffdf8'],
  [/garlic|alfredo|chamel/i, '#f6efdc', '#d9c48e'],
  [/chocolate|fudge/i, '#4a2412'],
  [/caramel/i, '#b8722a'],
  [/./, '#d9893b'],
];

const pastas = /pasta|spaghetti|alfredo|marinara|fettuc|penne|mac|carbonara|primavera|lasagna|ziti/i;

export function drawFood(name: string): Drawing {
  if (/\bmelt\b/i.test(name)) return drawMelt(name);
  if (/apple crumble/i.test(name)) {
    // Baked apple slices look like these toppings from above.
    return drawPizza({ crust: '', sauce: 'White', toppings: ['Caramelized Onions', 'Cheese'], seed: name });
  }
  return drawTray(name) ?? (pastas.test(name) ? drawPasta(name) : drawIcon(name));
}

function drawIcon(name: string): Drawing {
  const [, icon = ''] = icons.find(([words]) => words.test(name)) ?? [];
  const drawings = foodIcons(icons.map(([, wanted]) => wanted));
  return `<ellipse cy="128" rx="100" ry="12" fill="#3b1d00" opacity=".16"/><g transform="translate(-134 -140) scale(8.4)">${drawings[icon]}</g>`;
}

/** A cup of sauce from above, or several cups if the name doesn't say which sauce. */
export function drawDip(name: string): Drawing {
  if (/^(\w+ )?dips$/i.test(name)) {
    const cups = ['Marinara', 'Ranch', 'Buffalo'].map(drawDip);
    const places = ['-68 -62', '68 -50', '0 66'];
    return cups
      .map((cup, index) => `<g transform="translate(${places[index]}) scale(.6)">${cup}</g>`)
      .join('');
  }
  const [, color, crumbs] = dips.find(([words]) => words.test(name)) ?? [];
  return `<ellipse cx="3" cy="12" rx="118" ry="116" fill="#3b1d00" opacity=".18"/>
<circle r="116" fill="#fff"/><circle r="116" fill="none" stroke="#d8d3cc" stroke-width="5"/><circle r="98" fill="#e9e4dc"/>
<circle r="92" fill="${color}"/>${crumbs ? `<path d="M-50 -8h4M-20 -40h4M-14 20h4M10 -10h4M34 -44h4M48 8h4M26 40h4M-40 40h4M-4 60h4M-62 20h4" stroke="${crumbs}" stroke-width="9" stroke-linecap="round"/>` : ''}<path d="M-70-20C-50-70 40-78 66-26C40-50-30-46-70-20z" fill="#fff" opacity=".28"/>
<path d="M-52 34C-20 62 36 56 58 22" stroke="#000" stroke-width="7" stroke-linecap="round" fill="none" opacity=".08"/>`;
}

/** A bottle whose color depends on its name, so that the drinks in a row look different. */
export function drawBottle(name: string): Drawing {
  const isClear = /water|lemon-lime/i.test(name);
  const hue = Math.floor(randomFrom(name)() * 360);
  const label = isClear ? 'hsl(195 70% 45%)' : `hsl(${hue} 72% 42%)`;
  const liquid = isClear ? '#d8eef5' : /orange|citrus|ginger/i.test(name) ? '#f0a030' : '#43190c';
  const size = /liter/i.test(name) ? 1 : 0.86;
  return `<ellipse cy="138" rx="62" ry="9" fill="#3b1d00" opacity=".18"/><g transform="translate(0 ${((1 - size) * 140).toFixed(0)}) scale(${size})">
<path d="M-17-128H17V-98C17-78 50-66 50-34V122Q50 138 34 138H-34Q-50 138-50 122V-34C-50-66-17-78-17-98z" fill="${liquid}" stroke="#0002" stroke-width="3"/>
<path d="M-50-22H50V70H-50z" fill="${label}"/><path d="M-50 8Q0-22 50 16V38Q0 4-50 32z" fill="#fff" opacity=".85"/>
<rect x="-21" y="-142" width="42" height="20" rx="5" fill="${label}"/><path d="M-36-36V118" stroke="#fff" stroke-width="9" stroke-linecap="round" opacity=".32"/></g>`;
}

/** The name as on a label, because the tiles of drinks show only their picture. */
export function drawDrinkLabel(name: string): Drawing {
  const words = name.split(' ');
  const size = Math.min(74, 470 / Math.max(...words.map((word) => word.length)), 250 / words.length);
  const lines = words.map((word, index) => {
    const y = (index - (words.length - 1) / 2) * size * 1.08;
    return `<text y="${y.toFixed(0)}" dy=".35em">${word}</text>`;
  });
  const hue = Math.floor(randomFrom(name)() * 360);
  return `<rect x="-150" y="-150" width="300" height="300" rx="36" fill="hsl(${hue} 60% 32%)"/>
<g font-family="sans-serif" font-weight="700" font-size="${size.toFixed(0)}" fill="#fff" text-anchor="middle">${lines.join('')}</g>`;
}
