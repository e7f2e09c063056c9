/** The amounts of cheese and sauce that have codes of their own. */
const amounts: Record<string, [name: string, portion: number]> = {
  'CLSS001P|TOPP200XC': ['Extra Cheese', 2],
  'CLSS001P|TOPP547ZC': ['Light Cheese', 0.5],
  'CLSS001P|TOPP206NC': ['No Cheese', 0],
  'CLSS001P|TOPP701EZ': ['Light Sauce', 0.5],
  'CLSS001P|TOPP702XS': ['Extra Sauce', 2],
  'CLSS001P|TOPP710XB': ['Extra Sauce', 2],
  EXTRA_SAUCE: ['Extra Sauce', 2],
  LIGHT_SAUCE: ['Light Sauce', 0.5],
  NONE: ['None', 0],
};

const portions: Record<string, number> = { EXTRA: 2, REGULAR: 1, LIGHT: 0.5, NONE: 0 };

export type Weight = { name: string; isHalf: boolean; portion: number };

/** "LEFT_EXTRA" is a double portion on one half. */
export function weightOf(code: string): Weight {
  const amount = amounts[code];
  if (amount) return { name: amount[0], isHalf: false, portion: amount[1] };
  const [placement = '', portion = ''] = code.split('_');
  const capital = (word: string) => word.charAt(0) + word.slice(1).toLowerCase();
  return {
    name: [placement, portion].map(capital).join(' ').trim(),
    isHalf: placement === 'LEFT' || placement === 'RIGHT',
    portion: portions[portion] ?? 1,
  };
}
