type Topping = { words: RegExp; pieces: number; draw: string };

/* Each drawing is centered at the origin, for a picture 300 wide. A shadow makes it stand out from the cheese. */
const shadow = (shape: string) => `<g transform="translate(1 2)" fill="#5a2a00" opacity=".28">${shape}</g>`;

const pepperoni = `${shadow('<circle r="15"/>')}<circle r="15" fill="#a92a1d"/><circle r="13" fill="#c8402c"/>
<g fill="#e58a6b" opacity=".8"><circle cx="-5" cy="-4" r="2"/><circle cx="5" cy="-6" r="1.4"/><circle cx="3" cy="4" r="2.2"/><circle cx="-6" cy="5" r="1.3"/></g>
<path d="M-9-7a12 12 0 0 1 9-5" stroke="#f0a287" stroke-width="1.6" fill="none" stroke-linecap="round" opacity=".7"/>`;

const crumb = (dark: string, light: string) =>
  `${shadow('<path d="M-8-2c0-6 6-8 10-6s7 4 5 9-7 7-11 5-4-3-4-8z"/>')}
<path d="M-8-2c0-6 6-8 10-6s7 4 5 9-7 7-11 5-4-3-4-8z" fill="${dark}"/><path d="M-5-3c1-3 4-4 7-3s4 3 2 5-8 2-9-2z" fill="${light}"/>`;

const slice = (skin: string, flesh: string, core: string) =>
  `${shadow('<circle r="11"/>')}<circle r="11" fill="${skin}"/><circle r="9" fill="${flesh}"/><circle r="4" fill="${core}"/>`;

const strip = (dark: string, light: string) =>
  `${shadow('<path d="M-15-3q5-6 10-1t10 0 10-1v7q-5 5-10 0t-10 0-10 1z"/>')}
<path d="M-15-3q5-6 10-1t10 0 10-1v7q-5 5-10 0t-10 0-10 1z" fill="${dark}"/>
<path d="M-14 0q5-5 10 0t10 0 8-1" stroke="${light}" stroke-width="2.4" fill="none"/>`;

const arc = (dark: string, light: string) =>
  `<path d="M-12 6A13 13 0 0 1 12 3" stroke="#5a2a00" stroke-width="5" fill="none" opacity=".25" stroke-linecap="round" transform="translate(1 2)"/>
<path d="M-12 6A13 13 0 0 1 12 3" stroke="${dark}" stroke-width="5" fill="none" stroke-linecap="round"/>
<path d="M-11 5A12 12 0 0 1 11 2" stroke="${light}" stroke-width="2" fill="none" stroke-linecap="round"/>`;

const leaf = `${shadow('<path d="M-13 0Q-4-11 13 0Q-4 11-13 0z"/>')}<path d="M-13 0Q-4-11 13 0Q-4 11-13 0z" fill="#3f7d2b"/>
<path d="M-12 0H10M-4 0l4-4M0 0l4 4" stroke="#8fc46b" stroke-width="1.2" fill="none"/>`;

const mushroom = `${shadow('<path d="M-13 0C-13-14 13-14 13 0C13 4 5 3 4 3V10H-4V3C-5 3-13 4-13 0z"/>')}
<path d="M-13 0C-13-14 13-14 13 0C13 4 5 3 4 3V10H-4V3C-5 3-13 4-13 0z" fill="#a98a66"/>
<path d="M-10-1C-9-10 9-10 10-1C8 1 3 0 2 0V8H-2V0C-3 0-8 1-10-1z" fill="#f1e2c8"/>`;

const cube = (dark: string, light: string) =>
  `${shadow('<rect x="-9" y="-7" width="18" height="14" rx="3"/>')}<rect x="-9" y="-7" width="18" height="14" rx="3" fill="${dark}"/>
<rect x="-7" y="-5.5" width="14" height="8" rx="2.5" fill="${light}"/>`;

const ring = (dark: string, light: string) =>
  `<circle r="8" stroke="#5a2a00" stroke-width="5" fill="none" opacity=".25" transform="translate(1 2)"/>
<circle r="8" stroke="${dark}" stroke-width="5.5" fill="none"/><path d="M-6-6a8.5 8.5 0 0 1 9-2" stroke="${light}" stroke-width="1.8" fill="none" stroke-linecap="round"/>`;

const wedge = `${shadow('<path d="M-12 5L0-10L12 5Q0 12-12 5z"/>')}<path d="M-12 5L0-10L12 5Q0 12-12 5z" fill="#e0a21b"/>
<path d="M-9 4L0-7L9 4Q0 8-9 4z" fill="#ffd84f"/><path d="M-4 4L-1-3M4 4L1-3" stroke="#e0a21b"/>`;

const table: Topping[] = [
  { words: /pepperoni|salami/i, pieces: 15, draw: pepperoni },
  { words: /bacon/i, pieces: 15, draw: strip('#9c2f22', '#f2b29a') },
  { words: /\bham\b|prosciutto/i, pieces: 16, draw: cube('#cf6f74', '#f3a9a8') },
  { words: /chicken|turkey/i, pieces: 16, draw: cube('#c58f4c', '#f0cf9a') },
  { words: /steak/i, pieces: 16, draw: cube('#6b3a22', '#a9714b') },
  { words: /sausage|italian|pork|meatball/i, pieces: 20, draw: crumb('#8a4b2a', '#b87448') },
  { words: /beef/i, pieces: 20, draw: crumb('#5b3220', '#8a5737') },
  { words: /mushroom/i, pieces: 14, draw: mushroom },
  { words: /spinach|basil|arugula/i, pieces: 16, draw: leaf },
  { words: /jalape/i, pieces: 16, draw: slice('#2f6b23', '#a8cf6a', '#eef3b5') },
  { words: /banana pepper/i, pieces: 16, draw: ring('#d8b526', '#fff1a0') },
  { words: /green olive/i, pieces: 18, draw: ring('#7d8c2f', '#cfd98a') },
  { words: /pickle/i, pieces: 16, draw: slice('#4f7a2a', '#b9cf74', '#d9e5a3') },
  { words: /olive/i, pieces: 18, draw: ring('#2d2a33', '#7d7a86') },
  { words: /red onion/i, pieces: 16, draw: arc('#8c3a73', '#e3b4d4') },
  { words: /caramelized onion/i, pieces: 16, draw: arc('#9a5a22', '#d99a52') },
  { words: /onion/i, pieces: 16, draw: arc('#d9c6b4', '#fffaf0') },
  { words: /red pepper/i, pieces: 16, draw: arc('#b3261e', '#f08a6a') },
  { words: /pepper/i, pieces: 16, draw: arc('#3d7f2c', '#8fcb62') },
  { words: /tomato/i, pieces: 13, draw: slice('#b8241b', '#e8503c', '#f5a25d') },
  { words: /pineapple/i, pieces: 15, draw: wedge },
  { words: /cheese|feta|parmesan|cheddar/i, pieces: 24, draw: crumb('#f3d58a', '#fff6d8') },
];

export function toppingNamed(name: string): Topping | undefined {
  return table.find((topping) => topping.words.test(name));
}
