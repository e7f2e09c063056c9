export const priceCart1839 = { price: 1839 };
