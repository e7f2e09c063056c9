/** Drawings of food that is served by the piece. Each is centered at the origin and about 90 wide. */

const lifted = (shape: string, paint: string) =>
  `<g transform="translate(2 5)" fill="#5a2a00" opacity=".3">${shape}</g><g fill="${paint}">${shape}</g>`;

/** `dots` is a path with a short line for each speck, such as "M4 14h1". */
const specks = (color: string, dots: string) =>
  `<path d="${dots}" stroke="${color}" stroke-width="3.6" stroke-linecap="round"/>`;

export const wing = `<g stroke="#5a2a00" stroke-linecap="round" opacity=".3" transform="translate(2 5)"><path d="M26 4L50 13" stroke-width="11"/></g>
<path d="M26 4L50 13" stroke="#f0e2c8" stroke-width="10" stroke-linecap="round"/><circle cx="51" cy="9" r="6" fill="#f0e2c8"/><circle cx="49" cy="17" r="6" fill="#f0e2c8"/>
${lifted('<path d="M-46 4C-48-20-20-34 6-28C28-23 38-10 34 4C30 20 8 30-16 28C-36 27-45 20-46 4Z"/>', '#a5441a')}
<path d="M-38 0C-38-17-16-27 5-22C22-18 29-9 26 1C20 9 4 10-12 10C-28 11-37 9-38 0Z" fill="#cf6a27"/>
<path d="M-29-7C-20-19-2-21 13-14" stroke="#f6bd78" stroke-width="5" stroke-linecap="round" fill="none" opacity=".85"/>${specks('#7c2c0d', 'M-22 17h1M-4 19h1M12 12h1M-30 9h1')}`;

const crumbed = (shape: string, inner: string) =>
  `${lifted(shape, '#bd7426')}${inner}${specks('#a05a18', 'M-14 8h1M4 14h1M16 2h1M-4 -12h1M-20 -4h1')}${specks('#ffe0a0', 'M-8 -2h1M10 -10h1M8 6h1')}`;

export const nugget = crumbed(
  '<path d="M-34-3C-37-23-12-32 9-28C31-24 40-9 34 9C29 26 8 31-13 28C-30 25-33 12-34-3Z"/>',
  '<path d="M-27-5C-28-19-10-26 8-22C24-19 31-8 26 4C20 14 4 16-10 14C-22 13-26 5-27-5Z" fill="#e0a047"/>',
);

export const tender = crumbed(
  '<path d="M-56 2C-54-14-34-20-12-16C12-22 40-20 54-8C60 2 50 14 32 15C10 22-14 16-34 18C-50 19-58 12-56 2Z"/>',
  '<path d="M-46-1C-42-10-28-13-10-9C12-14 34-13 44-5C44 3 30 5 12 6C-10 8-44 10-46-1Z" fill="#e0a047"/>',
);

const stick = (dark: string, light: string, dressing = '') =>
  `${lifted('<rect x="-76" y="-17" width="152" height="34" rx="15"/>', dark)}<rect x="-70" y="-13" width="140" height="20" rx="10" fill="${light}"/>
<path d="M-58-7H52" stroke="#fff" stroke-width="4" stroke-linecap="round" opacity=".45"/>${dressing}`;

const herbs = specks('#5d7f2c', 'M-52 3h1M-34 -4h1M-12 4h1M8 -3h1M28 4h1M48 -2h1');
const icing =
  '<path d="M-66 4q8-16 16 0t16 0 16 0 16 0 16 0 16 0 16 0 16-2" stroke="#fffaf0" stroke-width="6" fill="none" stroke-linecap="round"/>';
const melted =
  '<path d="M-68-9H68V4q-7 9-14 0t-16 2-18-2-16 3-18-3-16 2-18-2-12 0z" fill="#ffd978"/><path d="M-50-4H40" stroke="#fff1c0" stroke-width="4" stroke-linecap="round"/>';

export const breadstick = stick('#b9772c', '#eebb6c', herbs);
export const cheeseStick = stick('#b9772c', '#e8b05c', melted + herbs);
export const cinnamonStick = stick('#8d4f1d', '#bf7a38', icing);
export const mozzarellaFinger = stick('#bd7426', '#e2a54c', specks('#a05a18', 'M-40 2h1M-10 6h1M24 2h1'));

export const ring = `<circle r="27" fill="none" stroke="#5a2a00" stroke-width="17" opacity=".3" transform="translate(2 5)"/><circle r="27" fill="none" stroke="#bd7426" stroke-width="18"/>
<circle r="27" fill="none" stroke="#e2a54c" stroke-width="10"/><path d="M-22-16a27 27 0 0 1 32-9" stroke="#ffe2a8" stroke-width="4" stroke-linecap="round" fill="none"/>`;

export const popper = `<path d="M30-5q12-8 18 2" stroke="#4f8a2e" stroke-width="8" stroke-linecap="round" fill="none"/>${crumbed('<ellipse rx="38" ry="20"/>', '<ellipse cx="-3" cy="-4" rx="29" ry="12" fill="#e0a047"/>')}`;

const ball = (dark: string, light: string, dressing = '') =>
  `${lifted('<circle r="24"/>', dark)}<circle cx="-3" cy="-4" r="17" fill="${light}"/><path d="M-14-9a15 15 0 0 1 13-9" stroke="#fff" stroke-width="4" stroke-linecap="round" fill="none" opacity=".5"/>${dressing}`;

const crumbs = 'M-8 6h1M4 -6h1M10 6h1M0 12h1';
export const macBite = ball('#c07a22', '#f0a93c');
export const donutHole = ball('#b8742f', '#f3d7ae', specks('#fff', crumbs));
export const donutBite = ball('#8d4f1d', '#c8843f', specks('#fbe3bd', crumbs));
export const doughDipper = ball('#bf8134', '#efc07a', specks('#5d7f2c', crumbs));

export const tot = crumbed(
  '<rect x="-27" y="-17" width="54" height="34" rx="12"/>',
  '<rect x="-21" y="-13" width="40" height="20" rx="9" fill="#e6ac50"/>',
);

export const knot = `${lifted('<path d="M-34 6C-38-18-14-30 4-22C26-32 42-8 30 10C24 28-2 30-10 20C-24 28-34 18-34 6Z"/>', '#b9772c')}
<path d="M-22 8C-24-12 0-20 10-4S-2 18-8 8M12-16C28-12 28 10 14 16" stroke="#eeb867" stroke-width="12" fill="none" stroke-linecap="round"/>${specks('#5d7f2c', 'M-20 4h1M2 -12h1M20 -4h1M6 14h1')}`;

export const roll = `${lifted('<circle r="34"/>', '#b9772c')}<circle r="28" fill="#eeb867"/><path d="M0 2a6 6 0 0 1 8-8a14 14 0 0 1 4 20a20 20 0 0 1-30-6a24 24 0 0 1 14-30" stroke="#c8402c" stroke-width="7" fill="none" stroke-linecap="round"/>
<path d="M4 1a10 10 0 0 1-2 10" stroke="#ffe39a" stroke-width="5" fill="none" stroke-linecap="round"/>`;

export const fry = `${lifted('<rect x="-44" y="-7" width="88" height="14" rx="4"/>', '#cf8f24')}<rect x="-42" y="-6" width="84" height="8" rx="3" fill="#ffd45e"/>`;

const square = (dark: string, light: string, dressing: string) =>
  `${lifted('<rect x="-34" y="-34" width="68" height="68" rx="9"/>', dark)}<rect x="-29" y="-31" width="56" height="54" rx="7" fill="${light}"/>${dressing}`;

export const brownie = square(
  '#3a1a0c',
  '#5f3018',
  `<path d="M-22-8L-6-18 6-4 20-14M-16 14L2 6 18 14" stroke="#3a1a0c" stroke-width="3" fill="none" opacity=".7"/>${specks('#d9a869', 'M-14 -2h1M8 -14h1M14 4h1M-6 12h1')}`,
);
export const tiramisu = square(
  '#f3e2c0',
  '#7a4a28',
  `<path d="M-20-14q10-10 20 0t20 0M-20 4q10-10 20 0t20 0" stroke="#f7ead0" stroke-width="6" stroke-linecap="round" fill="none"/>`,
);
export const lavaCake = `${lifted('<circle r="40"/>', '#3a1a0c')}<circle cx="-2" cy="-3" r="33" fill="#5f3018"/>
<path d="M-16-8C-12-22 12-22 16-6C22 6 10 12 12 26C10 34 0 30 2 18C-12 18-22 6-16-8Z" fill="#2a0f06"/><path d="M-9-8Q-2-16 7-10" stroke="#a8683c" stroke-width="4" stroke-linecap="round" fill="none"/>${specks('#fff', 'M-26 -12h1M-24 10h1M24 12h1M26 -10h1M-8 -28h1M12 -27h1')}`;
