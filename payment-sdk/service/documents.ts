/** Writes a mutation. Each has a single variable, `input`, whose type is named after the mutation's field. */
function mutation(operation: string, selection: string, field = operation): string {
  const inputType = `${capitalised(operation)}Input`;
  return `mutation ${operation}($input: ${inputType}!) { ${field}(input: $input) { ${selection} } }`;
}

const capitalised = (name: string) => name.charAt(0).toUpperCase() + name.slice(1);

const session = 'session { sessionId customer { isGuest } device { deviceId } }';

export const beginPaymentSession = mutation(
  'beginPaymentSession',
  `__typename
  ... on BeginPaymentSessionSuccess {
    sessionToken sessionConfig session { sessionId customer { customerId } device { deviceId } }
  }
  ... on PaymentSessionConfigurationError { message reason }`,
);

export const createPaymentToken = mutation(
  'createPaymentToken',
  `... on CreatePaymentTokenSuccess { paymentToken }
  ... on PaymentProcessorError { message reason }`,
);

export const refreshPaymentSession = mutation(
  'refreshPaymentSession',
  `__typename
  ... on UpdatePaymentSessionSuccess { sessionConfig ${session} }
  ... on PaymentSessionNotFoundError { message }
  ... on PaymentProcessorError { message }
  ... on UnsupportedPaymentProcessorOperationError { message }`,
);

export const updatePaymentSession = mutation(
  'updatePaymentSession',
  `__typename
  ... on UpdatePaymentSessionSuccess { ${session} }
  ... on PaymentSessionNotFoundError { message }`,
);

export const updateSavedPaymentMethod = savedMethodMutation('UpdateSavedPaymentMethod');
export const setDefaultSavedPaymentMethod = savedMethodMutation('SetDefaultSavedPaymentMethod');
export const deleteSavedPaymentMethod = savedMethodMutation('DeleteSavedPaymentMethod');

function savedMethodMutation(operation: string): string {
  return mutation(
    operation,
    `... on ${operation}Success {
      paymentMethod {
        ... on SavedBankCard { paymentMethodId default name cardType lastFour requiresSecurityCodeBy }
        ... on SavedGiftCard { paymentMethodId default name requiresSecurityCode lastFour }
      }
    }
    ... on ${operation}Error { message }`,
    operation.charAt(0).toLowerCase() + operation.slice(1),
  );
}

export function savedPaymentMethodsQuery(
  postalCode = false,
  expirationDate = false,
  balance = false,
): string {
  return `query savedPaymentMethods {
    savedPaymentMethods {
      edges {
        cursor
        node {
          ... on SavedBankCard {
            paymentMethodId default name cardType lastFour requiresSecurityCodeBy
            ${postalCode ? 'postalCode' : ''} ${expirationDate ? 'expiryMonth expiryYear' : ''}
          }
          ... on SavedGiftCard {
            paymentMethodId default name requiresSecurityCode lastFour
            ${balance ? 'balance { currentBalance { amount } }' : ''}
          }
        }
      }
      pageInfo { hasNextPage hasPreviousPage }
    }
  }`;
}
