const button = (title: string) => `${title}, button`;

/** What an element is, for screen readers. Some texts end in a blank or a comma: the reader pauses there. */
export const labels = {
  homeScreen: {
    VellRewardsButton: 'Vell Rewards, button',
    ProfileButton: 'Profile, button',
    SignInOrJoinVellRewardsButton: 'sign in or join vell rewards',
  },
  menuBanner: {
    pressableVellRewards: 'Vell Rewards Button',
    pressableOccasion: 'Occasion Button',
    pressableProfile: 'Profile Button',
  },
  createAccountScreen: {
    firstName: 'First name',
    lastName: 'Last name',
    email: 'Email',
    phoneNumber: 'Mobile Phone Number',
    passwordVisibility: 'Password Visibility',
    password: 'Password',
    birthday: 'Birthday',
    emailOptIn: 'Email notifications, switch',
    phoneOptIn: 'Text notifications, switch',
    createAccount: 'Create Account, button',
  },
  customAlert: {
    redButton: button,
    transparentButton: button,
    webLinkModal: 'Web Link Modal, pressable',
  },
  editProfileScreen: {
    firstNameInput: 'First name, text field',
    lastNameInput: 'Last name, text field',
    emailInput: 'Email, text field',
    phoneInput: 'Phone number, text field',
    submitButton: 'Submit, button',
  },
  accountScreen: {
    closeButton: 'Close button',
  },
  resetPasswordScreen: {
    backButton: 'Back, button',
    title: 'Reset Password',
    subHeading: 'Reset password instructions',
    input: 'Email, text field',
    button: 'Reset password, button',
  },
  localizationSheet: {
    card: 'Search Result',
    vellLane: 'Vell Lane Drive Thru available',
    button: 'Carryout From Here, Button',
    grabberIndicator: 'Store search handle',
    localizationToggle: 'Carryout Delivery Toggle, button, Carryout Selected',
    localizationInput: 'Location, text field',
    useMyLocationButton: 'Use my location, button',
    deliverySearchInput: 'Street Address, text field',
    deliveryEditButton: 'Edit, button',
    deliverySelectionButton: 'Deliver to here, button',
    deliverySearchResult: 'Search results (reader will read off each line in order)',
    carryoutSearchInput: 'City State or ZIP,',
    autoLocalizeButton: 'Use my location',
    addNewAddressButton: 'Add address, button',
    savedAddressName: 'Saved address name',
    savedAddressIsPrimary: 'Saved address is primary',
  },
  signInScreen: {
    emailInput: 'Email, text field',
    emailInputHint: 'Enter your email',
    passwordInput: 'Password, text field',
    passwordInputHint: 'Enter your password',
    signInButton: 'Sign in',
    vellRewardsLink: 'Vell Rewards Terms, link',
    contactUsLink: 'Contact us, link',
    legalInfoLink: 'Legal info, link',
    accountLockedPopup: {
      continueAsGuestButton: 'Continue as guest, button',
      openEmailAppButton: 'Open email app, button',
    },
  },
  pickerSheet: {
    stateDoneButton: 'Done Button',
  },
  changePasswordScreen: {
    mainButton: 'Remove Button',
    cancelButton: 'Cancel Button',
  },
  deliveryAddressFormModal: {
    backButton: 'Back, button',
    mainAddressInput: 'Street Address, text field',
    secondaryAddressInput: 'Apartment Suite Floor Optional, text field',
    cityInput: 'City, text field',
    stateFormField: 'State, text field',
    statePicker: 'State, picker',
    stateSelectionButton: 'Select state, button',
    zipCodeInput: 'Zip code, text field',
    deliveryInstructionsInput: 'Delivery instructions optional, text field',
    locationNicknameInput: 'Location nickname optional',
    submitButton: 'Deliver to here, button',
    deleteButton: 'Delete address, button',
  },
  menuScreen: {
    categoryButton: (title: string) => `${title} button`,
    sectionHeader: (title: string) => `${title} Section`,
    quantityPickerFooter: 'Add to cart with quantity, button',
    pizzaSection: {
      pizzaHeader: 'Pizza, button',
      cyoPizza: 'Create your own pizza',
    },
    pastaSection: {
      title: 'Pasta',
      seeAllButton: 'See all pasta, button',
    },
    productSection: {
      seeAllButton: 'See all, button',
    },
    drinksSection: {
      miniCardButton: button,
    },
    cartButton: 'Open Cart, button',
    checkoutButton: 'Open Checkout, button',
    redeemButton: 'Redeem Rewards, button',
    scheduleAheadFooterButton: 'Schedule for Later, button',
  },
  modifierSideSelectionModal: {
    closeButton: 'Close',
    leftSide: 'Left, Side Modifier Button',
    rightSide: 'Right, Side Modifier Button',
    whole: 'Whole, Side Modifier Button',
  },
  pastaScreen: {
    backButton: 'Back, button',
  },
  vellRewardsScreen: {
    joinButton: 'Join Vell Rewards, Button',
    signInButton: 'Sign In to Vell Rewards, Button',
    viewMyPointsButton: 'View My Points History, Button',
  },
  pizzaBuilderScreen: {
    /** Also the field's caption. */
    specialInstructionsInput: 'Add Special Instructions (Optional):',
    specialInstructionsInputADA: 'Add special instructions optional, text field',
  },
  wingBuilderScreen: {
    addToCart: 'Add Wings to Cart',
  },
  dealBuilderScreen: {
    editDealItem: (itemName: string) => `Edit ${itemName}, Button`,
    swapDealItem: (itemName: string) => `Swap ${itemName}, Button`,
  },
  builderHeaderCancelButton: {
    accessibilityLabel: 'Cancel Button',
  },
  cart: {
    addMoreFoodButton: 'Add more food, button',
    closeButon: 'Close',
    lineupAlert: {
      addDeaZestorsItem: "Add Deal Zestor's item, button",
    },
  },
  checkoutScreen: {
    backToCartButton: 'OrderReviewBackToCartButton',
    placeOrderButton: (total: string) => `${total}, Place Order, button`,
    totalText: 'Total of Cart',
    justTotal: 'Total',
    deliveryInstructions: 'Delivery Instructions',
  },
  checkout: {
    smsNotificationsConsent: 'SMS notifications, switch ',
    contactlessDropoff: 'Contactless dropoff, switch',
    addMoreFoodButton: 'Add More Food, link',
    giftCard: {
      removeGiftCardButton: 'Remove gift card, button',
    },
  },
  toast: {
    dismissPressable: 'Dismiss, button',
  },
  preferencesAndSettingsScreen: {
    backButton: 'Back, button',
    emailNotificationsSwitch: 'Email notifications, switch ',
    pushNotificationsSwitch: 'Push Notifications, Switch',
  },
  addCardScreen: {
    makePrimary: 'Make Primary, button',
  },
  deals: {
    addDealToCart: 'Add Deal to Cart, button',
    addItemToDeal: 'Add Item to Deal, button',
  },
  productScreen: {
    cardLabel: button,
  },
  cardComponents: {
    addToCart: 'Add to Cart, button',
    productInfo: 'Product Info',
  },
  melts: {
    card: 'Melt, button',
  },
  inbox: {
    dismissButton: 'Dismiss, button',
  },
  commonComponents: {
    closeButton: 'Close',
  },
  getStartedButton: 'Get Started, button',
  profile: {
    orderHistory: {
      orderDetailsGoBack: 'Go Back, button',
      copyOrderNumberButton: 'Copy Order Number, button',
      storeAddressText: (address: string) => `Store address: ${address}`,
      deliveryAddressText: (address: string) => `Delivered to: ${address}`,
      goToOrderHistory: (date: string) => `View order details from ${date}, button`,
      toastA11yAnnounce: (orderId: string) => `Order ID ${orderId} copied to clipboard`,
    },
  },
} as const;
