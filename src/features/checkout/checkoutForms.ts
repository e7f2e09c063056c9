import type { RefObject } from 'react';
import type { CustomerInfoForm } from '#/foundation/forms/customerInfoForm';

/** The numbers lead back to their names. */
export const FormHandlerAction = {
  AddToValidation: 0,
  RemoveFromValidation: 1,
  0: 'AddToValidation',
  1: 'RemoveFromValidation',
} as const;
export type FormHandlerAction = 0 | 1;

/** A form of the checkout, as a press on "Place Order" sees it. */
export type CheckoutForm = {
  readonly values: Partial<CustomerInfoForm>;
  /** Shows what is wrong, and tells whether nothing is. With focus, the first wrong field gets it. */
  validate: (options: { shouldFocus: boolean }) => Promise<boolean>;
};

export type CheckoutFormRegistration = {
  name: string;
  action: FormHandlerAction;
  /** Empty while the form's section still loads. */
  formRef: RefObject<CheckoutForm | null>;
};

/** In the order in which they registered. */
export type RegisteredForms = Map<string, CheckoutFormRegistration>;

export const ContactInfoSectionName = 'ContactInfoSection';

/** The first form of a name stays. */
export function registerForm(forms: RegisteredForms, registration: CheckoutFormRegistration): void {
  const { action, name } = registration;
  if (action === FormHandlerAction.RemoveFromValidation) forms.delete(name);
  else if (!forms.has(name)) forms.set(name, registration);
}

/** Every form shows its errors; the first one in error gets the focus. A form that isn't there yet isn't valid. */
export async function validateForms(forms: RegisteredForms): Promise<boolean> {
  let areValid = true;
  for (const { formRef } of forms.values()) {
    const isValid: boolean = (await formRef.current?.validate({ shouldFocus: areValid })) ?? false;
    areValid &&= isValid;
  }
  return areValid;
}
