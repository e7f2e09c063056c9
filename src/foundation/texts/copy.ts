/*
 * Supplies display texts as one nested constant, built once when the module loads and read by
 * property path. Plain strings can go straight to the screen, while entries that are functions
 * must be called with their values first. Some strings are fragments with a blank at the end,
 * which the caller completes, so trimming them would run words together. `as const` makes the
 * properties readonly and gives the strings literal types, but only for the compiler: nothing is
 * frozen at run time. `hints` reads the sold-out wording while its own module loads, whereas
 * `generateTipCopy` reads the text on scheduled orders at each call.
 */
import { createOOSMsg } from '../products/soldOutMessage';

/** The texts that the app shows, by the screen or control that shows them. */
export const appCopy = {
  outOfStockUppercase: 'Sold Out',
  outOfStockLowercase: 'sold out',
  /** Followed by a category's title. */
  seeAllStringPartial: 'See All ',
  getStarted: 'Get Started',
  seeAll: 'See All',
  calorieDisclaimer:
    '2000 calories a day is used for general nutrition advice, but calorie needs vary. Additional nutrition information available upon request.',
  productAvailabilityDisclaimer:
    'Product availability, prices & participation vary. Additional charges & exclusions may apply.',
  cancel: 'Cancel',
  emailTextsLegalCopy:
    "I agree to receive promotions and news from Brevaro, its franchisees and affiliates, and agree that my information will be used as described in, and that I agree to, Brevaro's Privacy Policy, Terms of use and Vell Rewards Terms & Conditions.",
  sendMePromotional: 'Send me promotional',
  emails: 'emails',
  minutes: 'minutes',
  texts: 'texts',
  pushNotifications: 'push notifications',
  itemUnavailable: 'This item is currently sold out',
  incompleteMultiDealStepSelectionsModal: {
    title: 'Complete Your Selections',
    message: 'You must choose all of your items before adding this deal to your cart.',
    buttonText: 'OK',
  },
  signIn: {
    signInGuestErrorToast: {
      text1: 'Guest sign in error',
      text2: 'Something went wrong during guest sign in.',
    },
    joinVellRewards: 'Join Vell Rewards',
    dontHaveAccount: "Don't have an account?",
    vellRewardsTerms: 'Vell Rewards Terms',
    contactUs: 'Contact Us',
    legalInfo: 'Legal Info',
    continueAsGuest: 'Continue as Guest',
  },
  refreshTokenError: {
    uhOh: 'Uh oh! Something went wrong',
    pleaseSignInAgain: 'Please sign in again',
    signIn: 'Sign In',
  },
  wingBuilder: {
    styleSectionHeader: 'Choose a Style',
    sizeSectionHeader: 'Wing Count',
    sauceSectionHeader: 'Sauces & Dry Rubs',
    dipsSectionHeader: 'Dip It Like You Mean It®',
    includedDipsHeader: 'Included Dips',
    includedDipInfo: 'One included — additional dips are extra',
    addToCart: 'Add to Cart',
    updateCart: 'Update Cart',
    addToDeal: 'Add to Deal',
    soldOut: 'Sold Out',
  },
  pizzaBuilder: {
    sauceAlert: {
      title: 'Default sauce is out of stock',
      subtitle: "We've selected 'No sauce' as a default option for you.",
      redBtn: 'Choose different sauce',
      transparentBtn: 'Keep no sauce option',
    },
    /** `price` comes without a dollar sign. */
    toppingsUpchargeHint: (price: string, included: number, inDeal: boolean) =>
      inDeal
        ? `${included} topping${included > 1 ? 's' : ''} included. Extra toppings are $${price}`
        : `Additional toppings are $${price} each`,
    // The article "a" is part of the sentence, so `section` has to be a singular noun that starts
    // with a consonant sound: 'sauce' gives "Please choose a sauce before adding to cart". The
    // word lands in the middle of the sentence exactly as passed, so a heading such as 'Choose a
    // Style' can't be reused here, and a capitalized name keeps its capital. An empty text would
    // leave two blanks in a row, because nothing is trimmed. The function only words the message.
    // Whether a section still lacks a choice has to be decided before it is called.
    defaultOOS: (section: string) => `Please choose a ${section} before adding to cart`,
  },
  menu: {
    categoryNotFound: 'Apologies! Category not found',
    getProductByIdError: {
      couldNotAddItemToCart: 'Could not add item to cart',
      errorAddingItemToCart: 'Oops... there was an error adding your item to cart.  Please try again.',
    },
    glutenFreeWarningAlert: {
      title: 'Gluten Warning',
      subTitle:
        'Our kitchens are not gluten-free environments. Those with celiac disease should use caution.',
      redButtonText: 'Got it',
    },
    marqueeCard: {
      button: 'Get Started',
      productOutOfStockHeader: "So good, it's gone!",
      // Uses `kind` twice, once in the singular and once with an "s" added: 'deal' gives "This
      // deal is no longer available, there are other great deals to choose from". The union type
      // therefore does more than list the two cases, as it also keeps out words that form their
      // plural differently. Before adding a kind, check that a bare "s" is enough: 'melt' would
      // work, but 'dish' would come out as "dishs". The type also rules out a product's own name,
      // which would read wrongly in the second half. The header above it doesn't depend on the
      // kind and stays a plain string.
      productOutOfStockMessage: (kind: 'deal' | 'pizza') =>
        `This ${kind} is no longer available, there are other great ${kind}s to choose from`,
    },
    pizzaInterstitial: {
      customizeButton: 'Customize',
      // Leaves the wording to `createOOSMsg`, which picks the verb and the separators by the
      // number of names: one name gives "Ham is sold out", two give "Ham and Olives are sold out",
      // and three give "Ham, Olives, and Basil are sold out". The `??` replaces only null and
      // undefined with an empty text, so the result is a string in each case and can be shown or
      // tested for emptiness without a null check. Because the parameter is readonly, callers can
      // pass constant lists, and this function can't sort or change them. The call happens when
      // the warning is needed, not while the texts are being built.
      formatOOSWarning: (names: readonly string[]) => createOOSMsg(names) ?? '',
    },
    productInterstitialModal: {
      fallbackProductError: 'There was an error loading the details for that product.',
    },
    loadingMenu: 'Loading menu...',
    loadingMenuError: 'There was an error loading the menu',
    orderConfirmationActionSheet: {
      carryoutDeliveryETA: {
        carryout: 'Carryout Ready at',
        delivery: 'Delivery ETA',
        openInMaps: 'Open in Maps',
        scheduledCarryoutOrder: 'Carryout Order Scheduled',
        scheduledDeliveryOrder: 'Delivery Order Scheduled',
      },
      vellRewardsPrompt: {
        promoText: 'Rewards with every bite. Get your faves for free in as few as 2-3 visits',
      },
      OrderDetailsSection: {
        deliveryDetails: 'Delivery Details',
        carryoutDetails: 'Carryout Details',
        details: 'Details',
        detailsErrorText: 'Please see the order confirmation email for details.',
        deliveringTo: 'Delivering to:',
        restaurant: 'Restaurant:',
        confirmation: 'Confirmation:',
      },
      OrderProgress: {
        received: 'Received',
        preparing: 'Preparing',
        onTheWay: 'On the way',
      },
    },
    dips: {
      title: 'Dips',
    },
    pizza: {
      createYourOwn: 'Create Your Own',
      oosToastSubtitle: 'Please choose another pizza',
      recipes: {
        signature: 'Signature Recipes',
        tavern: 'Tavern Recipes',
      },
    },
    deals: {
      meltCategory: 'CHOOSE YOUR MELT',
      choose: 'Choose',
      createYourOwn: 'Create your own',
      lineupPrefix: 'Starting at $7',
      lineup: "Deal Zestor's™ Menu",
      lineupDescription: 'Choose 2 or more',
      buildYour: 'BUILD YOUR PIZZA',
      /** Followed by a price. */
      useStartingAtPricePrefixCopy: 'Starting At ',
      orUpgradeToARecipe: 'Or upgrade to a recipe',
      orChooseARecipe: 'Or choose a recipe',
    },
    addToCartError: {
      text1: 'Uh oh! Something went wrong',
      text2: 'There was an issue adding this to your cart',
    },
    wingMenuCard: {
      wingName: 'Wings',
      wingDescription: 'Pick your style, your sauce and your dips',
    },
  },
  vellRewards: {
    /** The missing points stand before the second piece, the reward's title after the third. */
    upNextRewardMsg: ["You're ", 'points', ' away from earning a free'],
    closeAccount: 'Close Account',
    pointsHistory: 'Points History',
    redeemRewardError: 'There was an error redeeming this Reward.',
    inbox: {
      noMsgs: 'No new messages',
      inbox: 'Inbox',
    },
    settings: {
      emailToggleErrorText1: 'Uh oh! Something went wrong 😢',
      emailToggleErrorText2:
        'We were unable to update your promotional email preferences.  Please try again later.',
    },
    inCart: 'IN CART',
    redeem: 'Redeem',
    joinNow: 'Join Now',
    signIn: 'Sign In',
    rewardsInCart: 'Rewards in Cart',
    redemptionHint: 'Items can be redeemed once per transaction',
    morePointsBiggerRewards: 'MORE POINTS = BIGGER REWARDS',
    earnPoints: 'Earn 2 points for every $1',
  },
  cart: {
    reassignCartErr: {
      title: 'Items removed from cart',
      body: 'We’re sorry, your cart has been emptied due to an error',
    },
    clearCartWarning: {
      title: 'Start a new cart?',
      subtitle: 'Signing in now removes the items in your cart.',
      continueAsGuest: 'Continue as Guest',
      signInAndStartOver: 'Sign In and Start Over',
    },
    cartWarning: {
      itemsRemovedFromYourCart: 'Item(s) removed from cart',
    },
    expired: {
      cartHasExpired: 'Your cart has expired',
      allItemsRemoved: 'All items have been removed',
      okButtonLabel: 'Okay',
    },
    specialInstructions: 'Special Instructions:',
    yourOrder: 'Your Order',
    itemsTitle: 'Items',
    emptyMessage: {
      title: 'Your cart is empty',
      subtitle: 'Fill it with pizza!',
    },
    wingsBuilderUpdateFromCartError: {
      text1: 'There was an issue updating your wing selection',
      text2:
        'Please try removing your selection from the cart and then re-add the your wing selections from the menu',
    },
    goToMenu: 'Go to menu',
    getPromoProductsErr: 'Uh oh! Something went wrong',
    getPromoProductsErr2: 'There was a problem loading the menu. Please try again.',
    scheduleAheadFooterMessageText: 'This location is closed right now, but you can choose a time instead!',
    scheduleForLater: {
      title: 'Schedule for Later',
      errorUpdatingScheduleForLaterTime: 'Uh oh! Something went wrong',
      errorUpdatingScheduleForLaterTimeDescription:
        'There was a problem scheduling your order.\n Please try again.',
      errorUpdatingScheduleForLaterBackToCart: 'Back to Cart',
    },
    scheduleAheadConflictModal: {
      title: 'Reschedule your order time',
      subTitle: "You scheduled a time that is not within this store's working hours",
      redButtonText: 'Reschedule',
    },
    scheduleAheadUnavailableFooterText: 'This location is closed and Schedule Ahead is unavailable.',
    /** Followed by the next opening time. */
    scheduleAheadUnavailableReopenText: 'This store will reopen: ',
    korvuFormError: 'There was an error processing your card. Please try again.',
    tempSavedPaymentAction: 'Change',
    paymentMethodsSectionTitle: 'Payment Methods',
    upsellSection: 'Recommended For You',
    lineupAlert: {
      lineupMinimumTitle: 'Deal minimum not met',
      lineupMinimumDescription:
        "Please add another Deal Zestor's menu item to meet the 2 item deal minimum, or continue to checkout and we'll remove the Deal Zestor's Menu item from your cart.",
      lineupMinimumDescriptionSingleItem:
        "Please add another Deal Zestor's menu item to meet the 2 item deal minimum.",
      addDealZestorsItem: "Add Deal Zestor's Item",
      addItem: 'Add Item',
      removeItem: 'Remove Item',
    },
    removeItem: {
      itemRemoved: 'Item removed',
      itemRemovedDescription: 'Your item has been removed from your cart',
      errorRemovingItem: 'Error removing item',
      errorRemovingItemDescripion: 'There was an error removing your item from your cart',
    },
    addMoreFood: 'Add More Food',
    promoCodes: {
      errorAlert: {
        title: 'Coupon Not Applied',
        // Unlike the title beside it, this is a function, so an alert needs the result of calling
        // it and not the property itself. The code is inserted exactly as passed: 'SAVE5' gives
        // "The promo code SAVE5 is not honored at this location." Nothing trims it or changes its
        // case, so the customer sees the same spelling that the caller holds. An empty code would
        // leave two blanks between "code" and "is", so call this only when there is a code to
        // name. For a message without a code, `redemptionCodeNotFound` further down is a fixed
        // text.
        subTitle: (code: string) => `The promo code ${code} is not honored at this location.`,
      },
      errorToast: {
        text1: 'Uh oh! Something went wrong',
        text2: 'Promo code cannot be redeemed at this time',
      },
      /** Followed by what the coupon still needs. */
      couponIncomplete: 'Coupon incomplete: ',
      cartSubtotalNotMetWarning: 'Promotion not applied, minimum cart subtotal not met.',
      redemptionCodeNotFound: 'Not honored at this store',
      promoPopupTitle: 'Coupon Applied!',
      // The first sentence is already closed with a period, so `missing` should be a sentence of
      // its own that starts with a capital and brings its own punctuation: 'Add a pizza.' gives
      // "Your coupon has been added to your cart. Add a pizza." It is for a coupon that is in the
      // cart but still needs something. An empty `missing` would leave a blank at the end and tell
      // the customer nothing about what to do, and `promoPopupAppliedSubTitle` below is the fixed
      // text for a coupon that needs nothing more. Both go with the same kind of popup, so keep
      // their tone alike.
      promoPopupSubTitleWithError: (missing: string) => `Your coupon has been added to your cart. ${missing}`,
      promoPopupAppliedSubTitle: 'This promotion has been successfully added to your cart!',
    },
    giftCardWarning: {
      title: 'Gift Card Redemption',
      carryout:
        'If your gift card contains an expiration date and CVV, please enter it in the Credit/Debit field. Other gift cards are currently unavailable to redeem online. Select pay in store to use your gift card when you arrive at the restaurant.',
      delivery:
        'If your gift card contains an expiration date and CVV, please enter it in the Credit/Debit field. Other gift cards are currently unavailable to redeem online.',
    },
    giftCardMethod: {
      inputs: {
        cardNumber: 'Card Number',
        pin: 'Pin Number',
      },
      formTitle: 'Add Card Info',
      applyBtn: 'Apply Gift Card',
      warningText:
        'Gift card with expiration date & CVV? Please input your card details in the Credit/Debit fields.',
    },
    free: 'FREE',
  },
  checkout: {
    orderReview: 'Order Review',
    tipInStore: 'Team Member Tip',
    tipDelivery: 'Driver Tip',
    contactlessText: 'Contactless Dropoff',
    creditCardPayment: {
      addNewCard: 'Add New Credit/Debit Card',
      newCardInfo: 'New card info',
      cardHolderName: 'Cardholder Name',
      cardNumber: 'Card Number',
      cardCVV: 'CVV',
      cardExpDate: 'Expiration Date',
      cardZipCode: 'Zip Code',
      errorCardholderName: 'Enter the name on the card',
      errorCardNumber: 'Enter a valid card number',
      errorExpDate: 'Enter a valid expiration date',
      errorInvalid: 'Invalid',
      errorText1: 'There was an issue with your order 😢',
      errorText2: 'Order placement failed',
    },
    giftCardPayment: {
      cardNumberLabel: 'Card Number',
      pinNumberLabel: 'Pin Number',
      expirationDateLabel: 'Expiration Date',
      cvv2Label: 'CVV',
      successToast1: 'Sweet Success ✨',
      successToast2: 'Gift card Added',
      errorToast1: 'There was an issue adding your gift card',
      errorToast2: 'Gift card not Added',
      checkoutErrorText1: 'There was an issue with your order 😢',
      checkoutErrorText2: 'Gift card payment failed',
      warningSubtext: 'Please choose another form of payment',
      lowBalanceWarning: 'GIFT CARD BALANCE IS $0.00',
      innsufficientFundsWarning: 'INSUFFICIENT FUNDS',
      incorrectCardType: 'INCORRECT CARD TYPE',
      useCreditDebitForm: 'Please input this card within the Credit/Debit card fields',
    },
    cashPayment: {
      errorText1: 'There was an issue with your order 😢',
      errorText2: 'Order placement failed',
      successToast1: 'Order Success',
    },
    payInStore: {
      errorText1: 'There was an issue with your order 😢',
      errorText2: 'Order placement failed',
      successToast1: 'Order Success',
    },
    applePay: {
      errorText1: 'There was an issue with your order 😢, please try a different form of payment',
      errorText2: 'Apple Pay payment failed',
    },
    delivery: {
      deliveryInstructions: 'Delivery Instructions (optional)',
      deliveryInstructionHeader: 'Delivery Options',
      inputHintText: 'Only letters numbers and dashes allowed',
      /** Stands right after the count of characters typed. */
      maxCharacters: '/40',
    },
    disclaimerText:
      'By checking this box, I verify that the number I provided is my mobile number. I consent to receive text messages by or on behalf of Brevaro at this number about my order (and this delivery). Message and Data rates apply.',
    preScheduledOrderTipEtiqutte:
      'Online tipping is not available for pre-scheduled orders. You can add a tip when you receive the order.',
    noCashOptionDelivery: 'Cash payment is not available for contactless dropoff',
    noCashOptionCarryout: 'Cash payment is not available for curbside pickup',
    smsNotificationCopy: 'Send me SMS notifications to track this order',
    promoEmailOptin: 'Yes, send me promotional emails from Brevaro.',
    deliveryInstructionsUpdateError: 'There was an error updating your delivery instructions.',
  },
  savedPaymentMethods: {
    button: 'Add New Payment Method',
    graphicText: 'No Saved Payments',
    errorGraphicText: 'There was an issue loading your saved payments',
    edit: 'Edit',
    primary: 'Primary',
  },
  legalInfScreen: {
    legalInfo: 'Legal Info',
    doNotSellMyInformation: 'Do Not Sell My Information',
    privacyPolicy: 'Privacy Policy',
    termsOfUse: 'Terms of Use',
  },
  localization: {
    storeInfo: {
      carryoutOnly: 'Carryout Only',
      carryoutStatusUnavailable: 'Carryout store status unavailable',
      closesAt: 'Closes at',
      closedScheduleAheadOnly: 'Closed - Schedule Ahead Only',
      closedScheduleAheadUnavailable: 'Closed - Schedule Ahead Unavailable',
      deliveryUnavailable: 'Delivery Unavailable',
      deliveryStatusUnavailable: 'Delivery Status Unavailable',
      opensSoon: 'Opens soon',
      readyIn: 'Ready in',
      scheduleAheadOnly: 'Schedule Ahead Only',
      scheduleAheadUnavailable: 'Schedule Ahead Unavailable',
      scheduleAheadCurrentlyUnavailable: 'Schedule Ahead is currently unavailable',
      storeClosed: 'Store Closed',
      noStoresFound: 'No Nearby Locations',
      tryAnotherZip: 'Try entering a new address or city.',
    },
    outOfRangeError: {
      title: "We're Sorry!",
      subTitle:
        "We don't deliver to that address, but don't worry, there may be another Brevaro nearby for carryout!",
      switchToCarryout: 'Switch to Carryout',
      close: 'Close',
    },
    delivery: {
      editAddress: 'Edit',
      deliverHere: 'Deliver Here',
    },
    carryout: {
      carryOutFromHere: 'Carryout From Here',
    },
  },
  otaUpdateAlert: {
    title: 'Update Available',
    message: 'A fresh version of the app is ready.',
    updateButton: 'Update',
    cancelButton: 'Not Now',
  },
  profile: {
    orderHistory: {
      title: 'Order History',
      boxEmptyTitle: 'You have no recent orders',
      boxEmptySubtitle: 'But we got what you need to fix that',
      boxEmptyErrorSubtitle: 'UNABLE TO LOAD ORDER HISTORY',
      buttonText: 'Go to Menu',
      orderDetailsButton: 'View Details',
      orderDetailsTitle: 'Order Details',
      orderDetailsDeliveredTo: 'Delivered to:',
      orderDetailsStoreInfo: 'Store Info:',
      orderDetailsOrderNumber: 'Order Number:',
      // Puts the number in parentheses after a fixed plural, which is why no singular form is
      // needed: 3 gives "Your Items (3)", 1 gives "Your Items (1)" and 0 gives "Your Items (0)".
      // The number is printed by the template as it is, without rounding or thousands separators,
      // so it should be a whole number. The function can't tell whether two pieces of the same
      // product count once or twice. That choice lies with the caller and should match the list
      // shown under this heading. The hints that are read aloud do switch between "item" and
      // "items", since there the noun follows the number.
      orderDetailsYourItems: (count: number) => `Your Items (${count})`,
      orderDetailsTotalTitle: 'Total',
      // Only builds the message and doesn't touch the clipboard. The text speaks of a finished
      // copy, so show it after the copying has succeeded, not when the button is pressed. The id
      // is a string on purpose of display: '00123' gives "Copied order id: 00123", while a number
      // would lose its leading zeros and no longer match what was copied. Pass the same value that
      // went to the clipboard, without a label or a "#" that isn't part of it, because customers
      // may compare the two. The id isn't shortened, so a long one makes a long toast.
      toastText1: (orderId: string) => `Copied order id: ${orderId}`,
      errorFetchingOrderDetails: 'There was an error fetching order details',
      errorFetchingOrderDetails2: 'Please try again later.',
    },
    guestName: 'Pizza Zestor',
    vellRewardsTerms: 'Vell Rewards Terms',
    giftCardBalance: 'Gift Card Balance',
    signOut: 'Sign Out',
    signIn: 'Sign In',
    payments: 'Payments',
    preferencesAndSettings: 'Preferences and Settings',
    editProfile: 'Edit Profile',
    contact: 'Contact Us',
    savedPayments: {
      delete: 'Delete',
      makePrimary: 'Make Primary',
      expirationDate: 'Expiration Date (MM/YY)',
      zipCode: 'Zip Code',
      deletePaymentMethod: 'Delete Payment Method',
      deletePaymentMethodSubtitle: 'Are you sure you want to delete this payment method?',
      cancel: 'Cancel',
    },
    webViewCancelText: 'Cancel',
    webViewBackToInbox: 'Return to Inbox',
    addCard: {
      title: 'Add New Payment Method',
      creditDebitCard: 'Credit/Debit Card',
      giftCard: 'Gift Card',
      successToast1: 'Sweet Success!',
      // Both parts are inserted unchanged: 'Visa' and '0042' give "Visa - 0042 Added". The digits
      // are a string because a number would drop the leading zeros and show "42". Despite the
      // parameter's name, nothing is cut here, so the caller must pass the last four digits only:
      // a full card number would appear on the screen in full. The card type is shown as written
      // too, so it should be a name meant for customers, not an internal key such as
      // 'american-express'. An empty type would leave the text starting with " - ". The line goes
      // with `successToast1`, which needs no values.
      successToast2: (cardType: string, lastFour: string) => `${cardType} - ${lastFour} Added`,
      errorToast1: 'There was an issue saving your card',
      errorToast2: 'Card not saved',
      makePrimary: 'Make Primary',
      save: 'Save',
    },
    addGiftCard: {
      buttonText: 'Add Gift Card',
      cardNumber: 'Card Number',
      pin: 'Pin Number',
    },
  },
  cartButton: {
    addToCart: 'Add to Cart',
    updateCart: 'Update Cart',
    addToDeal: 'Add to Deal',
    updateDeal: 'Update Deal',
  },
  cartPromoDeliveryError: {
    title: 'Coupon Not Applied',
    subTitle: 'This coupon is only valid for delivery orders. Please swap to delivery and try again.',
    redButtonText: 'Swap to Delivery',
    transparentButtonText: 'Cancel',
  },
  singleWords: {
    edit: 'Edit',
    swap: 'Swap',
    new: 'NEW',
  },
  reachabilityAlert: {
    title: "You're Offline",
    subTitle: 'Please check your connection and try again.',
    retryButtonText: 'Retry',
  },
  dealBuilder: {
    updateDealError: 'There was an error updating the Deal',
  },
  recommendedForYou: {
    toast: 'Sweet Success ✨',
  },
  melts: {
    name: 'Melts',
  },
  fallbackScreen: {
    title: 'Oops...',
    description: 'We can’t find what you came for, but let’s get you back to something tasty!',
    buttonText: 'Go to Menu',
  },
  forceUpdateModal: {
    title: 'Update Required',
    body: 'We have launched a new and improved app. Please update to continue using the app.',
    buttonCopy: 'Update Now',
  },
  customAlert: {
    moreDetails: 'More details',
  },
} as const;
