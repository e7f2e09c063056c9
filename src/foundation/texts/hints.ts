/*
 * Provides the hints as one nested constant, with small builders above it for wordings that
 * several entries share. The builders must stay above `hints`, because entries such as
 * `deliverySearchResult` and `redButton` take the function itself while the object is being built,
 * and a `const` can't be read before its line has run. Fixed hints are strings, and those that
 * name a product, price or count are functions to call when the element is rendered. The sold-out
 * hint is put together once at load from `appCopy`, so both texts keep the same wording.
 */
import { appCopy } from './copy';

/**
 * Joins the three parts with fixed commas. Unlike `addressText` it doesn't skip empty ones, so a
 * missing nickname would leave a stray comma to be read out.
 */
const savedAddress = (nickname: string, street: string, eta: string) =>
  `Delivery address ${nickname}, ${street}, ${eta}`;
/**
 * Shared by the address search in the store sheet and in the address form, so a change here alters
 * both.
 */
const searchResult = (description: string) => `Tap to select ${description}`;
/**
 * Repeats the button's own title, so the hint follows whatever the alert shows: 'Retry' gives "Tap
 * to Retry". The capital is kept. A title that doesn't start with a verb makes an odd sentence.
 */
const tapTo = (title: string) => `Tap to ${title}`;
/**
 * Only exactly 1 takes the singular, so 0 gives "items" as well. It returns the noun alone, and
 * the caller puts the number in front.
 */
const items = (count: number) => (count === 1 ? 'item' : 'items');

/** What happens when an element is pressed, for screen readers. Keys are those of `testIds` and `labels`. */
export const hints = {
  homeScreen: {
    VellRewardsButton: 'Tap to open Vell Rewards',
    ProfileButton: 'Tap to open your profile',
    SignInOrJoinVellRewardsButton: 'Sign in or join vell rewards',
  },
  menuBanner: {
    pressableVellRewards: 'Press the VellRewards button to see your rewards',
    pressableOccasion: 'Press the occasion button to change the occasion',
    pressableProfile: 'Press the profile button to go to your profile',
  },
  editProfileScreen: {
    firstNameInput: 'Text field to change your profile first name',
    lastNameInput: 'Text field to change your last name',
    emailInput: 'Text field to change your email',
    phoneInput: 'Text field to change your phone number',
    submitButton: 'Press to update your profile name, email, and phone number',
  },
  resetPasswordScreen: {
    backButton: 'Tap to go back',
    title: 'Reset your password',
    subHeading: 'Enter your email to reset your password',
    input: 'Enter your email',
    button: 'Tap to reset your password',
  },
  localizationSheet: {
    card: 'Tap to open navigation to this store',
    button: 'Tap to select carryout from this store',
    grabberIndicator: 'Drag to resize the store search',
    localizationInput: 'Enter a location',
    useMyLocationButton: 'Use your location to locate nearby brevaro stores',
    deliverySearchInput: 'Enter your street address',
    carryoutSearchInput: 'Enter your city state or zip code',
    autoLocalizeButton: 'Use your location to locate nearby brevaro stores',
    addNewAddressButton: 'Tap to add another address',
    deliveryEditButton: 'Tap to edit this address',
    deliverySelectionButton: 'Tap to select this address for delivery',
    savedAddressName: savedAddress,
    // Builds on `savedAddress`, so that the primary address is announced like the others and
    // differs only by the ending: 'Home', '1 Main St' and '25 min' give "Delivery address Home, 1
    // Main St, 25 min - Primary".
    savedAddressIsPrimary: (nickname: string, street: string, eta: string) =>
      `${savedAddress(nickname, street, eta)} - Primary`,
    changeToDelivery: 'Touch me to change order type to delivery',
    changeToCarryout: 'Touch me to change order type to carryout',
    storeSearchResults: 'Scroll to view all store search results',
    deliverySearchResult: searchResult,
  },
  signInScreen: {
    accountLockedPopup: {
      continueAsGuestButton: 'Tap to continue as a guest',
      openEmailAppButton: 'Tap to open your email app',
    },
    SignInButton: 'Tap to sign in',
    vellRewardsLink: 'Tap to open information on Vell Rewards Terms',
    contactUsLink: 'Tap link to display contact us information',
    legalInfoLink: 'Tap link to navigate to legal information screen',
    signInButton: 'Tap button to sign in to your vell rewards account',
  },
  pickerSheet: {
    /** The selected state follows, without a blank. */
    stateSelectionButton: 'Tap here to select',
  },
  changePasswordScreen: {
    mainButton: 'Click to trigger password reset',
    cancelButton: 'Click to cancel password reset',
  },
  deliveryAddressFormModal: {
    backButton: 'Tap to go back and get started with a new address page',
    mainAddressInput: 'Enter your street address',
    secondaryAddressInput: 'Enter additional street address information',
    cityInput: 'Enter your city',
    stateFormField: 'Press to open state picker',
    statePicker: 'Scroll to select your state',
    stateSelectionButton: 'Tap to select this state',
    zipCodeInput: 'Enter your zip code',
    deliveryInstructionsInput:
      'Enter delivery instructions, no special characters allowed, limit of 40 characters',
    locationNicknameInput: 'Add a name to this location such as home or work',
    submitButton: 'Tap to select this address for delivery',
    deleteButton: 'Tap to delete this saved address',
    deliverySearchResult: searchResult,
  },
  menu: {
    // The price comes first in the parameters but last in the sentence: ('$12.00', 2) gives "Tap
    // to add 2 items, $12.00". No dollar sign is added here, so the price must bring its own.
    quantityPickerFooter: (price: string, quantity: number) => `Tap to add ${quantity} items, ${price}`,
    sectionSeeAll: 'Tap to see all',
    pizzaSection: {
      pizzaHeader: 'Tap to see all pizzas',
      cyoPizza: 'Creates a custom pizza',
      recipePizza: 'The name of the pizza',
    },
    pastaSection: {
      seeAllButton: (count: number) => `Tap to see all ${count} pasta, button`,
    },
    productSection: {
      // The general form of the pasta hint above, with the section's name as a parameter. Name and
      // count swap places in the sentence: ('dips', 6) gives "Tap to see all 6 dips, button". The
      // name should be a plural.
      seeAllButton: (name: string, count: number) => `Tap to see all ${count} ${name}, button`,
    },
    checkoutButton: 'Tap to got to checkout',
    redeemButton: 'Tap to redeem your rewards',
    scheduleAheadFooterButton: 'Press to schedule your order ahead of time',
    outOfStockItem: `Alert: This item is currently ${appCopy.outOfStockLowercase}.`,
    getStartedBtn: 'Get Started button',
    addToCartBtn: (productName: string) => `Adds ${productName} to cart, button`,
  },
  pastaScreen: {
    backButton: 'Tap to go back to the menu',
  },
  dealsMenu: {
    marqueeButton: 'tap to build this deal',
    addToCartButton: 'tap to add this deal to your cart',
    tapToAdd: 'Tap to add to deal',
  },
  vellRewardsScreen: {
    viewMyPointsButton: 'Tap to view your points history',
    inboxDismiss: 'Tap to dismiss this card',
  },
  pizzaBuilderScreen: {
    /** Also shown under the field. */
    specialInstructionsInput: 'Ie. Cut into squares',
    specialInstructionsInputADA: 'Enter optional special instructions for this item',
  },
  wingBuilderScreen: {
    // The price is inserted as passed, so it needs its dollar sign, unlike the price for
    // `productScreen.card`.
    addToCart: (price: string) => `Tap to add wings to Cart with price: ${price}`,
  },
  dealBuilderScreen: {
    editDealitem: (itemName: string) => `Tap to edit ${itemName}`,
    swapDealitem: (itemName: string) => `Tap to swap ${itemName}`,
  },
  builderHeaderCancelButton: {
    accessibilityHint: 'press to cancel deal',
  },
  checkoutScreen: {
    // Uses the count twice, as the number and to choose the noun: 1 gives "Tap to review your 1
    // cart item", 3 gives "Tap to review your 3 cart items".
    orderReview: (count: number) => `Tap to review your ${count} cart ${items(count)}`,
    // Expects a formatted amount with its symbol, such as '$23.50'. Raw cents would be read out as
    // a plain number.
    placeOrderButton: (total: string) => `Tap to place order for a total of ${total}`,
    itemTitle: (title: string) => `This ${title} is in your cart`,
    // Pairs with `itemTitle`: that one says that the item is in the cart, this one adds a detail
    // about it. `value` has to read well after "has".
    itemValue: (title: string, value: string) => `The ${title} has ${value}`,
    backToCartButton: 'Go back to cart from checkout order review section',
    totalDue: 'Total amount due on checkout',
    deliveryInstructions: 'Instructions for your delivery',
  },
  checkout: {
    smsNotificationsConsent: 'Tap to toggle SMS notifications to track your order',
    contactlessDropoff: 'Tap to toggle contactless dropoff',
    addMoreFoodButton: 'Tap to navigate back to the menu screen',
    giftCard: {
      // The digits are a string, so that leading zeros are kept: '0042' is read out in full.
      // Nothing is cut off here, so pass only the ending and never the whole number.
      removeGiftCardButton: (lastDigits: string) => `Tap to remove gift card ending in ${lastDigits}`,
    },
  },
  toast: {
    dismissPressable: 'Tap to dismiss',
  },
  preferencesAndSettingsScreen: {
    backButton: 'Tap to go back to the Profile Screen',
    emailsToggleOptIn: 'Tap to opt into promotional emails',
    emailsToggleOptOut: 'Tap to opt out of promotional emails',
    pushNotifcationsOptIn: 'Tap to opt into push notification',
    pushNotifcationsOptOut: 'Tap to opt out of push notification',
  },
  modifierSideSelectionModal: {
    leftSide: 'Selects your modifier for the Left side',
    rightSide: 'Selects your modifier for the Right side',
    whole: 'Selects your modifier for the whole',
  },
  profileScreen: {
    closeProfileButton: 'Close profile button',
    orderHistory: {
      orderHistoryGoBackButton: 'Close order details and return to previous screen',
      copyOrderNumberButton: 'Copy order number to clipboard',
      storeAddressText: 'This is the address of the store where your order was placed',
      deliveryAddressText: 'This is the address where your order was delivered',
      goToOrderHistoryDetailsButton: 'Opens the detailed view for this order',
    },
  },
  dealProductScreen: {
    dealItemSelectionPressable: (itemName: string) => `Tap to add ${itemName} to your deal`,
    dealPizzaPressable: (pizzaName: string) => `Tap to do pick ${pizzaName} pizza`,
  },
  passwords: {
    showPassword: 'Tap to unhide your password',
    hidePassword: 'Tap to hide your password',
  },
  screenTitle: 'Screen Title',
  productScreen: {
    // Adds the dollar sign itself, so pass the price without one, as `formatPriceWithoutSymbol`
    // returns it: '9.99' gives "tap to select $9.99". A price from `formatPrice` would have the
    // sign twice.
    card: (price: string) => `tap to select $${price}`,
  },
  cardComponents: {
    addToCart: 'Tap to add this item to your cart',
    productInfo: 'Opens bottom sheet with the product information',
  },
  cart: {
    addMoreFoodButton: 'Tap to add more food to your cart',
    lineupAlert: {
      addDealZestorsItem: 'Tap to open Deal Zestors menu',
    },
    // Chooses the noun with the same helper as the order review, so both agree: 1 gives "Shows the
    // 1 item added in your cart", and an empty cart gives "0 items".
    yourOrder: (count: number) => `Shows the ${count} ${items(count)} added in your cart`,
  },
  customAlert: {
    redButton: tapTo,
    transparentButton: tapTo,
    // The address becomes part of the spoken hint exactly as passed, so a long one is read out at
    // full length.
    webLinkModal: (address: string) => `Press to open web link modal: ${address}`,
  },
} as const;
