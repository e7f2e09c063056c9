import type { RefObject } from 'react';
import type { CustomerInfoForm } from '#/foundation/forms/customerInfoForm';

/** The numbers also map back to their names. */
export const FormHandlerAction = {
  AddToValidation: 0,
  RemoveFromValidation: 1,
  0: 'AddToValidation',
  1: 'RemoveFromValidation',
} as const;
export type FormHandlerAction = 0 | 1;

/** What "Place Order" needs from a form. */
export type CheckoutForm = {
  readonly values: Partial<CustomerInfoForm>;
  /**
   * Shows the errors and returns whether the form is valid. `shouldFocus` moves the focus to the first invalid field.
   */
  validate: (options: { shouldFocus: boolean }) => Promise<boolean>;
};

export type CheckoutFormRegistration = {
  name: string;
  action: FormHandlerAction;
  /** Null while the form's section is still loading. */
  formRef: RefObject<CheckoutForm | null>;
};

/** The registered forms by name, in the order of registration. */
export type RegisteredForms = Map<string, CheckoutFormRegistration>;

export const ContactInfoSectionName = 'ContactInfoSection';

/** Adds or removes a form. If a name is already registered, the first form is kept. */
export function registerForm(forms: RegisteredForms, registration: CheckoutFormRegistration): void {
  const { action, name } = registration;
  if (action === FormHandlerAction.RemoveFromValidation) forms.delete(name);
  else if (!forms.has(name)) forms.set(name, registration);
}

/**
 * Validates all forms and shows their errors. The first invalid one gets the focus. A form that is still loading counts
 * as invalid.
 */
export async function validateForms(forms: RegisteredForms): Promise<boolean> {
  let areValid = true;
  for (const { formRef } of forms.values()) {
    const isValid: boolean = (await formRef.current?.validate({ shouldFocus: areValid })) ?? false;
    areValid &&= isValid;
  }
  return areValid;
}
