export {
  defaultEditItem,
  ProvideCartScreenController,
  useCartScreenController,
} from '#/features/cart/CartScreenProvider';
