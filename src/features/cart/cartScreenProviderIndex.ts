export { defaultEditItem, ProvideCartScreenController, useCartScreenController } from './CartScreenProvider';
