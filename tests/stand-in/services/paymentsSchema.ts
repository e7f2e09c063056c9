import { buildSchema } from 'graphql';

/** The payment service's schema. Documents that ask for anything else are refused. */
export const paymentsSchema = buildSchema(`
  type Query {
    savedPaymentMethods: SavedPaymentMethodConnection!
  }

  type Mutation {
    beginPaymentSession(input: BeginPaymentSessionInput!): BeginPaymentSessionResult!
    refreshPaymentSession(input: RefreshPaymentSessionInput!): UpdatePaymentSessionResult!
    updatePaymentSession(input: UpdatePaymentSessionInput!): UpdatePaymentSessionResult!
    createPaymentToken(input: CreatePaymentTokenInput!): CreatePaymentTokenResult!
    createSavedPaymentMethod(input: CreateSavedPaymentMethodInput!): CreateSavedPaymentMethodResult!
    updateSavedPaymentMethod(input: UpdateSavedPaymentMethodInput!): UpdateSavedPaymentMethodResult!
    setDefaultSavedPaymentMethod(input: SetDefaultSavedPaymentMethodInput!): SetDefaultSavedPaymentMethodResult!
    deleteSavedPaymentMethod(input: DeleteSavedPaymentMethodInput!): DeleteSavedPaymentMethodResult!
  }

  enum PaymentMethod { BANK_CARD APPLE_PAY GOOGLE_PAY GIFT_CARD }

  input CustomerInput { isGuest: Boolean! email: String phoneNumber: String firstName: String lastName: String }
  input DeviceInput {
    deviceId: String userAgent: String vendor: String language: String platform: String model: String
    sdkVersion: String
  }
  input BeginPaymentSessionInput {
    paymentMethods: [PaymentMethod!]! storeNumber: String customer: CustomerInput! device: DeviceInput! appType: String
  }
  input RefreshPaymentSessionInput { sessionId: ID! }
  input UpdatePaymentSessionInput { sessionId: ID! customer: CustomerInput device: DeviceInput }
  input CreatePaymentTokenInput { payload: String! }
  input CreateSavedPaymentMethodInput { paymentToken: String! }
  input UpdateSavedPaymentMethodInput {
    paymentMethodId: ID! name: String securityCode: String expiryMonth: String expiryYear: String
  }
  input SetDefaultSavedPaymentMethodInput { paymentMethodId: ID! }
  input DeleteSavedPaymentMethodInput { paymentMethodId: ID! }

  type PaymentSession { sessionId: ID! customer: Customer! device: Device! }
  type Customer { customerId: ID! isGuest: Boolean! }
  type Device { deviceId: String }

  type BeginPaymentSessionSuccess { sessionToken: String! sessionConfig: String! session: PaymentSession! }
  type UpdatePaymentSessionSuccess { sessionConfig: String! session: PaymentSession! }
  type CreatePaymentTokenSuccess { paymentToken: String! }
  type AddSavedPaymentMethodSuccess { paymentMethod: SavedPaymentMethod! }
  type UpdateSavedPaymentMethodSuccess { paymentMethod: SavedPaymentMethod! }
  type SetDefaultSavedPaymentMethodSuccess { paymentMethod: SavedPaymentMethod! }
  type DeleteSavedPaymentMethodSuccess { paymentMethod: SavedPaymentMethod! }

  type PaymentSessionConfigurationError { message: String! reason: String }
  type PaymentSessionNotFoundError { message: String! }
  type PaymentProcessorError { message: String! reason: String }
  type UnsupportedPaymentProcessorOperationError { message: String! }
  type AddSavedPaymentMethodError { message: String! }
  type UpdateSavedPaymentMethodError { message: String! }
  type SetDefaultSavedPaymentMethodError { message: String! }
  type DeleteSavedPaymentMethodError { message: String! }

  union BeginPaymentSessionResult = BeginPaymentSessionSuccess | PaymentSessionConfigurationError
  union UpdatePaymentSessionResult =
    | UpdatePaymentSessionSuccess | PaymentSessionNotFoundError | PaymentProcessorError
    | UnsupportedPaymentProcessorOperationError
  union CreatePaymentTokenResult = CreatePaymentTokenSuccess | PaymentProcessorError
  union CreateSavedPaymentMethodResult = AddSavedPaymentMethodSuccess | AddSavedPaymentMethodError
  union UpdateSavedPaymentMethodResult = UpdateSavedPaymentMethodSuccess | UpdateSavedPaymentMethodError
  union SetDefaultSavedPaymentMethodResult = SetDefaultSavedPaymentMethodSuccess | SetDefaultSavedPaymentMethodError
  union DeleteSavedPaymentMethodResult = DeleteSavedPaymentMethodSuccess | DeleteSavedPaymentMethodError

  union SavedPaymentMethod = SavedBankCard | SavedGiftCard
  type SavedPaymentMethodConnection { edges: [SavedPaymentMethodEdge!]! pageInfo: PageInfo! }
  type SavedPaymentMethodEdge { cursor: String! node: SavedPaymentMethod! }
  type PageInfo { hasNextPage: Boolean! hasPreviousPage: Boolean! }
  type SavedBankCard {
    paymentMethodId: ID! default: Boolean name: String cardType: String lastFour: String
    requiresSecurityCodeBy: String postalCode: String expiryMonth: String expiryYear: String
  }
  type SavedGiftCard {
    paymentMethodId: ID! default: Boolean name: String lastFour: String requiresSecurityCode: Boolean
    balance: PrepaidBalance
  }
  type PrepaidBalance { currentBalance: Money! }
  type Money { amount: Int! }
`);
