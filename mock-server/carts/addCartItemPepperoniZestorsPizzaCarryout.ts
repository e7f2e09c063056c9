import { pepperoniZestorsCart2024 } from './cartReply';

export const addCartItemPepperoniZestorsPizzaCarryout = pepperoniZestorsCart2024();
