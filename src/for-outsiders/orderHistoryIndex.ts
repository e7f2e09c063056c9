export { OrderHistoryScreen } from '#/features/account/order-history/OrderHistoryScreen';
