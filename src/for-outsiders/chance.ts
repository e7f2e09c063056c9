const drawn =
  (characters: string) =>
  (kind?: string, length = 0) => {
    if (typeof kind !== 'string') return false;
    if (kind.toUpperCase() !== 'STRING') return '';
    return Array.from({ length: Math.max(0, length) }, () =>
      characters.charAt(below(characters.length)),
    ).join('');
  };

/** Random texts of the kind "string"; other kinds give the empty text. Not for secrets. */
export const randomString = {
  randomStr: drawn('ABCDEFGHIJKLMNOPQRSTUVWXYZ'),
  randomNo: drawn('1234567890'),
};

/** From 10^n to 10^(n+1) - 1. */
export function generateRandomNDigits(n: number): number {
  return 10 ** n + below(9 * 10 ** n);
}

/** Drawn once for the life of the process. */
export const randomCoinFlip = below(2);

function below(limit: number) {
  return Math.floor(Math.random() * limit);
}
