/*
 * Holds the GraphQL documents for the menu service and the helpers that wrap them into requests.
 * Most texts are constants put together once, when the module loads, from an operation and the
 * shared fragments it names; the queries for several items are generated for each call. Aliases
 * such as "displayOrder: priority" rename fields in the reply, so the code that reads a reply
 * depends on them. The short constants near the top must stay above the documents that insert
 * them.
 */
import { fragments, itemWithNutritionFragment } from './fragments';
import type { RequestDescription } from '../../network/requestTypes';

/** An operation in the menu service's format. One request can hold a list of them. */
type GqlOperation = { operationName: string; query: string; variables: Record<string, unknown> };

export function gqlRequest(
  operationName: string,
  query: string,
  variables: GqlOperation['variables'],
): RequestDescription {
  // With satisfies the compiler checks the body's shape here, although the request description may
  // allow other data.
  return { method: 'post', data: { operationName, query, variables } satisfies GqlOperation };
}

/** The store id for operations that start at `store`. */
export const gqlStoreId = (storeNumber: string) => `stores/${storeNumber}`;

/**
 * Appends the text of each named fragment to the operation. The names must cover fragments that
 * are used indirectly, such as ItemFragment inside CategoryItemFragment, and must leave out unused
 * ones, since GraphQL rejects a document in either case.
 */
const document = (operation: string, ...names: (keyof typeof fragments)[]) =>
  [operation, ...names.map((name) => fragments[name])].join('\n');

/**
 * An operation that inserts this must declare $envID, $storeID and $occasions under exactly these
 * names. The alias puts the result under "menu" in the reply.
 */
const homepage = 'menu: Homepage(envID: $envID, storeID: $storeID, occasions: $occasions)';
const homepageVariables = '$envID: String!, $storeID: String!, $occasions: [OccasionV3!]';
const availability = 'availability { ...AvailabilityFragment }';
const nutrition = 'nutrition { ...NutritionFragment }';
const subcategories = 'subcategories { subcategoryID subcategoryName }';

/**
 * The service's name serves as the category's id, and its displayName as the name. The nutrition
 * is left to getMenuHubNutritionQuery, which keeps this reply smaller.
 */
export const getMenuHubQuery = document(
  `query getMenuHub(${homepageVariables}) {
  ${homepage} {
    categories {
      id: name
      name: displayName
      products {
        displayOrder
        name: displayName
        qoId
        item {
          ${availability}
          ...CategoryItemFragment
          isCYO
          ${subcategories}
        }
      }
    }
  }
}`,
  'AvailabilityFragment',
  'CategoryItemFragment',
  'ItemFragment',
  'ModifierItemFragment',
);

/**
 * Walks the same categories and products as getMenuHubQuery but takes little besides ids, names
 * and nutrition. The ids and the same aliases let entries of the two replies be matched.
 */
export const getMenuHubNutritionQuery = document(
  `query getMenuHubNutrition(${homepageVariables}) {
  ${homepage} {
    categories {
      id: name
      name: displayName
      products {
        displayOrder
        name: displayName
        qoId
        item {
          ...ItemNutritionFragment
          modifiers {
            displayOrder: priority
            id
            name
            modifiers {
              ...ModifierItemNutritionFragment
              ${nutrition}
              modifiers {
                ...ModifierItemNutritionFragment
                ${nutrition}
              }
            }
            ${nutrition}
          }
          ${nutrition}
        }
      }
    }
  }
}`,
  'ItemNutritionFragment',
  'ModifierItemNutritionFragment',
  'NutritionFragment',
);

/**
 * Unlike the two queries above, this one leaves name and displayName under their own names, so
 * code written for one reply doesn't fit the other. Products come with just enough to identify
 * them and see whether they exist.
 */
export const getCategoriesQuery = document(`query getCategories(${homepageVariables}) {
  ${homepage} {
    categories {
      displayOrder: index
      heading
      legalDisclaimer
      name
      link { type displayText title external path }
      mainImage { altText desktop mobile title }
      displayName
      isNational
      products { item { id exists name } }
      subHeading
    }
  }
}`);

/**
 * The operation's own text never uses $includeNutrition, but CategoryItemWithNutritionFragment
 * does, so the variable must stay declared. A single category is asked for, and it arrives as an
 * object and not as a list.
 */
export const getProductsQuery = document(
  `query getProducts($envID: String!, $categoryID: String!, $storeID: String!, $occasions: [OccasionV3!], $includeNutrition: Boolean!) {
  ${homepage} {
    category(categoryID: $categoryID) {
      displayOrder: index
      id: name
      heading
      legalDisclaimer
      name: displayName
      products {
        displayOrder
        name: displayName
        qoId
        item {
          ${availability}
          ...CategoryItemWithNutritionFragment
          ${subcategories}
        }
      }
      subHeading
    }
  }
}`,
  'AvailabilityFragment',
  'CategoryItemWithNutritionFragment',
  'ItemFragment',
  'ModifierItemFragment',
  'NutritionFragment',
);

/**
 * Doesn't insert the shared homepage text, because its variable is called $environmentId and it
 * passes no occasions. The result is therefore under "Homepage" and not "menu". The store may be
 * null here. The nutrition is named at each level, as neither item fragment contains it.
 */
export const getUpsellQuery = document(
  `query getUpsell($storeID: String, $environmentId: String!) {
  Homepage(envID: $environmentId, storeID: $storeID) {
    upsells {
      page {
        item {
          ...ItemFragment
          allergenDisclaimer
          hidden
          legalText
          modifiers {
            ...ModifierItemFragment
            modifiers {
              ...ModifierItemFragment
              modifiers {
                ...ModifierItemFragment
                ${nutrition}
              }
              ${nutrition}
            }
            ${nutrition}
          }
          ${availability}
          ${nutrition}
        }
      }
    }
  }
}`,
  'AvailabilityFragment',
  'ItemFragment',
  'ModifierItemFragment',
  'NutritionFragment',
);

/**
 * Takes a time besides the store and occasions. Heroes have one image, while sidekicks have a
 * small and a large one. The alias "price" holds a range with minPrice and maxPrice, not a single
 * amount.
 */
export const getFeaturedProductsQuery = document(
  `query getFeaturedProducts($environmentId: String!, $storeID: String!, $occasions: [OccasionV3!], $time: String!) {
  Homepage(envID: $environmentId, storeID: $storeID, occasions: $occasions, time: $time) {
    storeID
    heroes {
      id: name
      ctaLinkText
      title
      subtitle
      displayPrice
      badgeText
      image { ...ImageFragment }
      link { ...LinkFragment }
      price: requiresPrice { ...PriceRequirementFragment }
    }
    sidekicks {
      id: name
      ctaLinkText
      title
      subtitle
      displayPrice
      badgeText
      imageSmall { ...ImageFragment }
      imageLarge { ...ImageFragment }
      link { ...LinkFragment }
      price: requiresPrice { ...PriceRequirementFragment }
    }
    dealsHeading {
      heading
      ctaLink: callToActionLink { ...LinkFragment }
    }
  }
}`,
  'ImageFragment',
  'LinkFragment',
  'PriceRequirementFragment',
);

/**
 * Both lists come from the same field with different arguments, which GraphQL allows only under
 * separate aliases. The occasion narrows the discounts but not the deals. AvailabilityFragment is
 * listed because DiscountFragment uses it.
 */
export const getDealsQuery = document(
  `query getDeals($storeID: String!, $occasion: OrderMethod!) {
  store(storeID: $storeID) {
    menu {
      discounts: items(itemType: "DISCOUNT", occasion: $occasion) { ...DiscountFragment }
      deals: items(itemType: "MASTER_DISCOUNT") { ...DiscountFragment }
    }
  }
}`,
  'DiscountFragment',
  'AvailabilityFragment',
);

/**
 * Shared by the queries for one product and for several, so that both return items of the same
 * shape. A document that inserts it must name NutritionFragment and ProductFragment.
 */
const productSelection = `{
        ...ProductFragment
        isCYO
        modifiers {
          displayOrder: priority
          id
          name
          ${nutrition}
          type
          modifiers {
            ...ProductFragment
            modifiers {
              ...ProductFragment
              ${nutrition}
            }
            ${nutrition}
          }
        }
        ${nutrition}
        ${subcategories}
      }`;

/**
 * Gives the item under store.menu.item, whereas the generated queries below give one key for each
 * id.
 */
export const getProductQuery = document(
  `query getProduct($storeID: String!, $itemID: ID!) {
  store(storeID: $storeID) {
    menu {
      item(itemID: $itemID) ${productSelection}
    }
  }
}`,
  'NutritionFragment',
  'ProductFragment',
);

/** Asks for several items at once; the reply holds them as "item0", "item1" and so on. */
export function generateProductsByIdListQuery(ids: string[]): string {
  // A JSON string is also a valid GraphQL string.
  const items = ids.map((id, i) => `item${i}: item(itemID: ${JSON.stringify(id)}) ${productSelection}`);
  // The ids "A" and "B" become "item0: item(itemID: "A")" and "item1: item(itemID: "B")". Without
  // aliases, the same field with different ids would conflict. At least one id is needed, since
  // GraphQL doesn't allow an empty selection.
  return document(
    `query getProductsById($storeID: String!) {
  store(storeID: $storeID) {
    menu {
      ${items.join('\n      ')}
    }
  }
}`,
    'NutritionFragment',
    'ProductFragment',
  );
}

export const generateProductsByIdQuery = (products: { id: string }[]) =>
  generateProductsByIdListQuery(products.map(({ id }) => id));

/**
 * The aliases nest the result as menu.pizza.item. Rules are requested just for the innermost
 * modifiers. NutritionFragment has to be listed because PizzaItemFragment uses it.
 */
export const getPizzaBuilderQuery = document(
  `query getPizzaBuilder($storeID: String!, $itemID: ID!) {
  menu: store(storeID: $storeID) {
    pizza: menu {
      item(itemID: $itemID) {
        type
        ...PizzaItemFragment
        ${availability}
        isCYO
        modifiers {
          ...PizzaItemFragment
          modifiers {
            ...PizzaItemFragment
            modifiers {
              ...PizzaItemFragment
              ...RulesFragment
            }
          }
        }
      }
    }
  }
}`,
  'AvailabilityFragment',
  'PizzaItemFragment',
  'NutritionFragment',
  'RulesFragment',
);

/**
 * Gets its ItemFragment from the text appended at the end, which adds the nutrition. The name must
 * stay out of the list above it, or the document would define ItemFragment twice and be invalid.
 * NutritionFragment is listed for that appended text alone, so the recipes, which use
 * ModifierItemFragment, arrive without nutrition.
 */
export const getDealBuilderQuery = `${document(
  `query getDealBuilder($storeID: String!, $itemID: ID!) {
  menu: store(storeID: $storeID) {
    deal: menu {
      item(itemID: $itemID) {
        ...ItemFragment
        combinableDiscount
        legalText
        outOfStock
        sodiumWarning
        type
        ${availability}
        steps: modifiers {
          allergenDisclaimer
          ...ItemFragment
          ...RulesFragment
          customizationsIncluded
          recipes: modifiers {
            ...ModifierItemFragment
            customizationsIncluded
            isCYO
          }
        }
      }
    }
  }
}`,
  'AvailabilityFragment',
  'ModifierItemFragment',
  'RulesFragment',
  'NutritionFragment',
)}
${itemWithNutritionFragment}`;
