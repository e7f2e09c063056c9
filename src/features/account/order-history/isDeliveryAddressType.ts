import { z } from 'zod';

const text = z.string();

const deliveryAddressSchema = z.object({
  address1: text,
  city: text,
  countryCode: text,
  phone: text,
  postalCode: text,
  state: text,
  address2: text.optional(),
  company: text.optional(),
  deliveryInstructions: text.optional(),
  locationType: text.optional(),
});
type DeliveryAddress = z.infer<typeof deliveryAddressSchema>;

/** Whether an order's record has a delivery address. */
export const isDeliveryAddressType = (value: unknown): value is DeliveryAddress =>
  deliveryAddressSchema.safeParse(value).success;

export default isDeliveryAddressType;
