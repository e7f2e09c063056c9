import type { StoreSearchPayload } from 'client-core';
import type { CustomerInfoForm } from '#/foundation/forms/customerInfoForm';

const addressFields = [
  'address1',
  'address2',
  'address3',
  'address4',
  'city',
  'company',
  'postalCode',
  'state',
  'country',
  'latitude',
  'longitude',
] as const;
type AddressField = (typeof addressFields)[number];

/** The recipient of an order. */
export type CustomerPayload = {
  deliveryAddress: Record<AddressField, string>;
  email: string;
  firstName: string;
  lastName: string;
  coppaAgreement: false;
  verifiedAgeGate: false;
  phone: string;
  phoneExtension: string;
};

/** A form. It has no values until its fields are mounted. */
export type FormHandle = { current?: { values?: Partial<CustomerInfoForm> } | null };

export function shapeCustomerPayload(
  searchAddress?: (StoreSearchPayload & Partial<Record<AddressField, string>>) | null,
  contactForm?: FormHandle,
): CustomerPayload {
  const { email = '', firstName = '', lastName = '', phoneNumber = '' } = contactForm?.current?.values ?? {};
  return {
    deliveryAddress: Object.fromEntries(
      addressFields.map((field) => [field, searchAddress?.[field] || '']),
    ) as CustomerPayload['deliveryAddress'],
    email,
    firstName,
    lastName,
    coppaAgreement: false,
    verifiedAgeGate: false,
    phone: phoneNumber,
    phoneExtension: '',
  };
}
