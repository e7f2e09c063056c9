import type { ProductRow } from './productRecords';

/** School lunches, which the schools order separately. */
export const schoolLunchRows: ProductRow[] = (
  [
    [
      '305CP',
      'School Lunch Cheese Pizza',
      'Whole grain crust, part-skim mozzarella, cut for the cafeteria line.',
    ],
    ['306PP', 'School Lunch Turkey Pepperoni Pizza', 'Whole grain crust with turkey pepperoni.'],
  ] as const
).map(([part, name, description]) => ({
  code: `CLSS140SC|PROD${part}`,
  name,
  options: ['option_school_lunch_base', 'option_school_lunch_size'],
  variants: ['SIZE141EC', 'SIZE142TC'].map((size) => ({
    size,
    other: 'BASE601WG',
    price: 950,
    soldAs: 'bundlesOnly' as const,
  })),
  description,
}));
