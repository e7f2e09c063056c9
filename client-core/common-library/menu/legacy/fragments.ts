/**
 * Builds the reusable GraphQL fragments from a few shared pieces of text. Smaller field lists are
 * inserted into larger ones as plain text, so a change to one reaches each fragment built from it.
 * Fragments that use others by name don't bring those along: the document has to include them too.
 * Each key in the table equals the fragment name in its text, because documents pick fragments by
 * key and refer to them by name.
 */
const nutrition = 'nutrition { ...NutritionFragment }';

/**
 * Starts with a line break, so it can directly follow an opening brace. These fields go into the
 * item, product, pizza, modifier and discount fragments.
 */
const images = `
  categoryPageImageURL
  featuredProductImageURL
  imageURL
  menuHubImageURL
  universalMobileImageURL`;

/**
 * A field added here reaches ProductFragment and, through itemFields, both versions of
 * ItemFragment. PizzaItemFragment and ModifierItemFragment spell out their own lists and need a
 * separate change.
 */
const productFields = `${images}
  allergenDisclaimer
  defaultSelectedOption
  description
  displayOrder: priority
  glutenFree
  hidden
  id
  internalName
  isPanCrust
  maxAllowed
  name
  outOfStock
  portion
  price
  required
  selected
  sodiumWarning
  splittable
  type`;

/**
 * ProductFragment lacks these two fields, so a query that uses it must ask for isCYO itself where
 * it needs it.
 */
const itemFields = `${productFields}
  exists
  isCYO`;

/**
 * When the variable is false, the reply has no nutrition field at all. An operation that uses
 * CategoryItemWithNutritionFragment must declare $includeNutrition as a Boolean, or the document
 * is invalid.
 */
const nutritionOnDemand = 'nutrition @include(if: $includeNutrition) { ...NutritionFragment }';

/** The fragments that the menu documents share, by name. */
export const fragments = {
  AvailabilityFragment: `fragment AvailabilityFragment on Availability {
  days
  startTime
  endTime
  occasion: orderMethod
  status
}`,
  NutritionFragment: `fragment NutritionFragment on Nutrition {
  additionalNutrition { calories name portion servings unit units }
  calories
  name
  portion
  qualifiers
  servings
  unit
  units
}`,
  RulesFragment: `fragment RulesFragment on Item {
  rules { action actionItem { type name id price } }
}`,
  ItemFragment: `fragment ItemFragment on Item {${itemFields}
}`,
  ProductFragment: `fragment ProductFragment on Item {${productFields}
}`,
  PizzaItemFragment: `fragment PizzaItemFragment on Item {${images}
  allergenDisclaimer
  description
  displayOrder: priority
  glutenFree
  hidden
  id
  internalName
  isPanCrust
  maxAllowed
  name
  ${nutrition}
  outOfStock
  portion
  price
  required
  selected
  sodiumWarning
  splittable
  type
}`,
  ModifierItemFragment: `fragment ModifierItemFragment on Item {${images}
  description
  displayOrder: priority
  id
  internalName
  maxAllowed
  name
  outOfStock
  price
  required
  selected
  sodiumWarning
  type
}`,
  CategoryItemFragment: `fragment CategoryItemFragment on Item {
  ...ItemFragment
  modifiers {
    displayOrder: priority
    id
    internalName
    name
    type
    modifiers {
      ...ModifierItemFragment
      modifiers { ...ModifierItemFragment }
    }
  }
}`,
  CategoryItemWithNutritionFragment: `fragment CategoryItemWithNutritionFragment on Item {
  ${nutritionOnDemand}
  ...ItemFragment
  modifiers {
    displayOrder: priority
    id
    name
    type
    modifiers {
      ${nutritionOnDemand}
      ...ModifierItemFragment
      modifiers {
        ${nutritionOnDemand}
        ...ModifierItemFragment
      }
    }
  }
}`,
  DiscountFragment: `fragment DiscountFragment on Item {${images}
  allergenDisclaimer
  availability { ...AvailabilityFragment }
  combinableDiscount
  defaultSelectedOption
  description
  displayOrder: priority
  hidden
  id
  internalName
  legalText
  name
  outOfStock
  price
  sodiumWarning
  type
}`,
  ItemNutritionFragment: `fragment ItemNutritionFragment on Item {
  displayOrder: priority
  exists
  id
  name
  outOfStock
}`,
  ModifierItemNutritionFragment: `fragment ModifierItemNutritionFragment on Item {
  displayOrder: priority
  id
  name
  outOfStock
}`,
  LinkFragment: `fragment LinkFragment on LinkV3 {
  path
  type
  displayText
  title
  external
}`,
  ImageFragment: `fragment ImageFragment on ImageV3 {
  desktop
  mobile
  altText
  title
}`,
  PriceRequirementFragment: `fragment PriceRequirementFragment on PriceRequirementV3 {
  maxPrice
  minPrice
}`,
};

/** The item fragment for the deal builder, which includes the nutrition. */
export const itemWithNutritionFragment = `fragment ItemFragment on Item {${itemFields}
  ${nutrition}
}`;
