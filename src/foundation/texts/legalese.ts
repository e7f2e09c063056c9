const notices = [
  'Delivery charge is not a driver tip and goes entirely to the restaurant. Tips for drivers and team members are always appreciated.',
  'Offers are available for a limited time only, and some offers must be requested when ordering.',
  'Additional charges may apply for extra cheese, filled crust, pan crust and extra toppings.',
  'Contactless and curbside service must be requested and is not guaranteed.',
  'Product availability, combinability of discounts and specials, prices, participation, delivery areas and charges, and minimum purchase required for delivery may vary.',
  'Discounts are not applicable to tax, delivery charge or driver tip.',
  'Fried wing products vary by location.',
  '2,000 calories a day is used for general nutrition advice, but calorie needs vary. Additional nutrition information is available upon request.',
  'Allergen information is available on our website and at the restaurant. Our restaurants handle milk, egg, wheat, soy, fish, shellfish, peanuts, tree nuts and sesame, and all items are prepared with shared equipment, so contact with any of these allergens is possible.',
];

const rights =
  '© 2024 Brevaro, LLC. All rights reserved. The Brevaro name, logos and related marks, and Vell Rewards, are trademarks of Brevaro, LLC.';

/** The notice under the links of the legal information screen. */
export const legalese = `\n${notices.join(' ')}\n\n${rights}\n`;
