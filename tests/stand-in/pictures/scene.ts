import type { Drawing } from './foods';

export type Frame = { width: number; height: number; isCutOut: boolean };

const backdrops = ['#fff3df', '#ffe9dc', '#fdeed0', '#f7efe4', '#ffeae3'];

/** Arranges one to three drawings in a picture: side by side in a banner, with a large first one in a tile. */
export function scene(drawings: Drawing[], { width, height, isCutOut }: Frame, seed: string): string {
  const places =
    width / height > 1.7 ? inARow(drawings.length, width, height) : inATile(drawings.length, width, height);
  const color =
    backdrops[[...seed].reduce((sum, character) => sum + character.charCodeAt(0), 0) % backdrops.length];
  const backdrop = `<radialGradient id="backdrop"><stop offset="0" stop-color="#fff"/><stop offset="1" stop-color="${color}"/></radialGradient>
<rect width="${width}" height="${height}" fill="url(#backdrop)"/>`;
  const shapes = drawings.slice(0, 3).map((drawing, index) => `<g id="food${index}">${drawing}</g>`);
  const uses = places.map(
    ({ food, x, y, size }) =>
      `<use href="#food${food}" transform="translate(${x.toFixed(1)} ${y.toFixed(1)}) scale(${(size / 300).toFixed(3)})"/>`,
  );
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${isCutOut ? '' : backdrop}<defs>${shapes.join('')}</defs>${uses.join('')}</svg>`;
}

type Place = { food: number; x: number; y: number; size: number };

function inATile(count: number, width: number, height: number): Place[] {
  const side = Math.min(width, height);
  const middle = { x: width / 2, y: height / 2 };
  if (count === 1) return [{ food: 0, ...middle, size: side * 0.94 }];
  const corners = [
    { food: 1, x: middle.x + side * 0.27, y: middle.y + side * 0.25, size: side * 0.5 },
    { food: 2, x: middle.x - side * 0.27, y: middle.y + side * 0.3, size: side * 0.42 },
  ];
  return [
    { food: 0, x: middle.x - side * 0.06, y: middle.y - side * 0.1, size: side * 0.76 },
    ...corners.slice(0, count - 1),
  ];
}

/** A single food is shown between two larger copies, which are cut off by the edges. */
function inARow(count: number, width: number, height: number): Place[] {
  const y = height / 2;
  if (count === 1) {
    return [
      { food: 0, x: width * 0.06, y: y * 1.15, size: height * 1.1 },
      { food: 0, x: width * 0.94, y: y * 0.85, size: height * 1.1 },
      { food: 0, x: width / 2, y, size: height * 0.98 },
    ];
  }
  const foods = Math.min(3, count);
  const step = Math.min(height, (width * 0.94) / foods);
  const size = Math.min(height * 0.92, step * 1.05);
  return Array.from({ length: foods }, (_, food) => ({
    food,
    x: width / 2 + (food - (foods - 1) / 2) * step,
    y,
    size,
  }));
}
