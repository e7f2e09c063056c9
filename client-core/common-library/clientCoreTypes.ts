/* Enums, code maps, empty values and record types. */
export * from './model/bvdCart';
export * from './model/builderState';
export * from './model/cart';
export * from './model/cartEnums';
export * from './model/cartInput';
export * from './model/codeMaps';
export * from './model/customer';
export * from './model/deal';
export * from './model/domainEnums';
export * from './model/korvuMenu';
export * from './model/menu';
export * from './model/order';
export * from './model/promotion';
export * from './model/store';
export * from './store/menuHubConfig';
