import { addCartItemPepperoniZestorsPizzaCarryout } from './carts/addCartItemPepperoniZestorsPizzaCarryout';
import { addCartItemTollanPizzaCarryoutStore311016 } from './carts/addCartItemTollanPizzaCarryoutStore311016';
import { addCartItemTollanPizzaCarryoutStore317022 } from './carts/addCartItemTollanPizzaCarryoutStore317022';
import { createCustomerCartCarryoutStore311016 } from './carts/createCustomerCartCarryoutStore311016';
import { createCustomerCartCarryoutStore317022 } from './carts/createCustomerCartCarryoutStore317022';
import { getCartTollanPizzaCarryoutStore311016 } from './carts/getCartTollanPizzaCarryoutStore311016';
import { getCartTollanPizzaCarryoutStore317022 } from './carts/getCartTollanPizzaCarryoutStore317022';
import { priceCart1839 } from './carts/priceCart1839';
import { updateCartItemTollanPizzaCarryout311016 } from './carts/updateCartItemTollanPizzaCarryout311016';
import { updateCartItemTollanPizzaCarryout317022 } from './carts/updateCartItemTollanPizzaCarryout317022';
import { updateCartItemTollanPizzaExtraCheese } from './carts/updateCartItemTollanPizzaExtraCheese';
import { updateCartRecipientCarryoutStore311016 } from './carts/updateCartRecipientCarryoutStore311016';
import { updateCartRecipientCarryoutStore317022 } from './carts/updateCartRecipientCarryoutStore317022';
import { updateTipNoTipCarryoutStore311016 } from './carts/updateTipNoTipCarryoutStore311016';
import { updateTipNoTipCarryoutStore317022 } from './carts/updateTipNoTipCarryoutStore317022';
import { updateTipWithTipCarryoutStore311016 } from './carts/updateTipWithTipCarryoutStore311016';
import { updateTipWithTipCarryoutStore317022 } from './carts/updateTipWithTipCarryoutStore317022';
import { customerInfoGuest } from './customer/customerInfoGuest';
import { korvuGuestSignIn } from './customer/korvuGuestSignIn';
import { korvuSignInProd } from './customer/korvuSignInProd';
import { korvuSignInStaging } from './customer/korvuSignInStaging';
import { loyaltyInfo166PointsExpires2030 } from './customer/loyaltyInfo166PointsExpires2030';
import { menuStore311016 } from './menu/menuStore311016';
import { menuStore317022 } from './menu/menuStore317022';
import { orderStatusStore317022TollanPizza } from './orders/orderStatusStore317022TollanPizza';
import { placeCustomerOrderTollanPizzaCarryoutStore311016 } from './orders/placeCustomerOrderTollanPizzaCarryoutStore311016';
import { placeCustomerOrderTollanPizzaCarryoutStore317022 } from './orders/placeCustomerOrderTollanPizzaCarryoutStore317022';
import { storeInfo311016 } from './stores/storeInfo311016';
import { storeInfo317022 } from './stores/storeInfo317022';
import { storeSearchZip75024Carryout } from './stores/storeSearchZip75024Carryout';
import { storeSearchZip75093Carryout } from './stores/storeSearchZip75093Carryout';

/** Every canned reply by its key. Don't change them, because many routes serve the same record. */
export const MockData = {
  addCartItemPepperoniZestorsPizzaCarryout,
  addCartItemTollanPizzaCarryoutStore311016,
  addCartItemTollanPizzaCarryoutStore317022,
  createCustomerCartCarryoutStore311016,
  createCustomerCartCarryoutStore317022,
  customerInfoGuest,
  getCartTollanPizzaCarryoutStore311016,
  getCartTollanPizzaCarryoutStore317022,
  getMenuStore311016: menuStore311016,
  getMenuStore317022: menuStore317022,
  loyaltyInfo166PointsExpires2030,
  orderStatusStore317022TollanPizza,
  placeCustomerOrderTollanPizzaCarryoutStore311016,
  placeCustomerOrderTollanPizzaCarryoutStore317022,
  priceCart1839,
  storeInfo311016,
  storeInfo317022,
  storeSearchZip75024Carryout,
  storeSearchZip75093Carryout,
  updateCartItemTollanPizzaExtraCheese,
  updateCartItemTollanPizzaCarryout311016,
  updateCartItemTollanPizzaCarryout317022,
  updateCartRecipientCarryoutStore311016,
  updateCartRecipientCarryoutStore317022,
  updateTipWithTipCarryoutStore311016,
  updateTipWithTipCarryoutStore317022,
  updateTipNoTipCarryoutStore311016,
  updateTipNoTipCarryoutStore317022,
  korvuGuestSignIn,
  korvuSignInStaging,
  korvuSignInProd,
} as const;
