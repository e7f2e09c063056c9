/*
 * Checks the query documents against a small GraphQL schema without sending anything. The schema
 * is written by hand, so a query that starts to use another field, argument or type needs that
 * added here as well. The first test parses and validates each text, and the second looks at the
 * aliases and the escaping of ids in a generated query.
 */
import { buildSchema, parse, validate } from 'graphql';
import * as documents from './documents';

/** The part of the menu service's schema that the queries use. */
const schema = buildSchema(`
  enum OccasionV3 { CARRYOUT DELIVERY UNKNOWN_OCCASION }
  enum OrderMethod { CARRYOUT DELIVERY UNKNOWN }
  type Query {
    Homepage(envID: String!, storeID: String, occasions: [OccasionV3!], time: String): Homepage
    store(storeID: String!): Store
  }
  type Store { menu: Menu }
  type Menu { item(itemID: ID!): Item, items(itemType: String!, occasion: OrderMethod): [Item] }
  type Homepage {
    storeID: String
    categories: [Category]
    category(categoryID: String!): Category
    upsells: Upsells
    heroes: [Card]
    sidekicks: [Card]
    dealsHeading: DealsHeading
  }
  type Upsells { page: [CategoryProduct] }
  type Category {
    name: String, displayName: String, index: Int, heading: String, subHeading: String, legalDisclaimer: String
    isNational: Boolean, link: LinkV3, mainImage: ImageV3, products: [CategoryProduct]
  }
  type CategoryProduct { displayOrder: Int, displayName: String, qoId: String, item: Item }
  type Card {
    name: String, ctaLinkText: String, title: String, subtitle: String, displayPrice: Boolean, badgeText: String
    image: ImageV3, imageSmall: ImageV3, imageLarge: ImageV3, link: LinkV3, requiresPrice: PriceRequirementV3
  }
  type DealsHeading { heading: String, callToActionLink: LinkV3 }
  type LinkV3 { path: String, type: String, displayText: String, title: String, external: Boolean }
  type ImageV3 { desktop: String, mobile: String, altText: String, title: String }
  type PriceRequirementV3 { maxPrice: Int, minPrice: Int }
  type Item {
    id: ID, name: String, description: String, internalName: String, type: String, priority: Int, price: Int
    outOfStock: Boolean, exists: Boolean, hidden: Boolean, required: Boolean, selected: Boolean, maxAllowed: Int
    portion: String, isCYO: Boolean, isPanCrust: Boolean, splittable: Boolean, glutenFree: Boolean
    sodiumWarning: Boolean, combinableDiscount: Boolean, customizationsIncluded: Int, defaultSelectedOption: String
    allergenDisclaimer: String, legalText: String, imageURL: String, categoryPageImageURL: String
    featuredProductImageURL: String, menuHubImageURL: String, universalMobileImageURL: String
    nutrition: [Nutrition], availability: [Availability], rules: [Rule], subcategories: [Subcategory], modifiers: [Item]
  }
  type Subcategory { subcategoryID: String, subcategoryName: String }
  type Rule { action: String, actionItem: RuleItem }
  type RuleItem { type: String, name: String, id: String, price: Int }
  type Availability { days: [Int], startTime: String, endTime: String, orderMethod: OrderMethod, status: String }
  type Nutrition {
    additionalNutrition: [Nutrition], calories: Int, name: String, portion: Int, qualifiers: [String]
    servings: String, unit: String, units: String
  }
`);

/**
 * The generator is taken out to be called with sample ids below. The underscored names just keep
 * the two helpers out of the rest.
 */
const { generateProductsByIdQuery, gqlRequest: _request, gqlStoreId: _storeId, ...others } = documents;
/**
 * Exports are picked by being strings, so a new query constant is tested without being listed
 * here. Functions such as generateProductsByIdListQuery drop out.
 */
const texts = Object.entries(others).filter(
  (entry): entry is [string, string] => typeof entry[1] === 'string',
);

// The second sample id holds quotes and ends in a backslash. Unescaped, that backslash would
// swallow the closing quote of the GraphQL string and parsing would fail.
it.each([...texts, ['getProductsById', generateProductsByIdQuery([{ id: 'A' }, { id: 'say "B"\\' }])]])(
  'the menu service understands %s',
  (_name, text) => {
    // A syntax error makes parse throw, while validate returns a list of errors. That list also
    // covers fragments that are used but not defined, defined but not used, or defined twice, so
    // it catches a wrong list of names passed to document.
    expect(validate(schema, parse(text))).toEqual([]);
  },
);

it('names each item of a list by its position', () => {
  const text = generateProductsByIdQuery([{ id: 'A' }, { id: 'say "B"' }]);
  expect(text).toContain('item0: item(itemID: "A")');
  // The doubled backslashes belong to the JavaScript literal. The query itself holds one backslash
  // before each inner quote.
  expect(text).toContain('item1: item(itemID: "say \\"B\\"")');
});
