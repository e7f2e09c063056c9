import { extraCheeseCart2024 } from './cartReply';

export const updateCartItemTollanPizzaExtraCheese = extraCheeseCart2024();
