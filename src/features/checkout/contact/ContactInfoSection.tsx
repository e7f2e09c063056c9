import type { Customer } from 'client-core';
import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CustomerInfoForm } from '#/foundation/forms/customerInfoForm';
import { colors } from '#/foundation/look/colors';
import { spacing } from '#/foundation/look/spacing';
import { appCopy } from '#/foundation/texts/copy';
import { stringUtils } from '#/foundation/texts/stringUtils';
import { testIds } from '#/foundation/texts/testIds';
import { CustomSpinner } from '#/ui/CustomSpinner';
import { Typography } from '#/ui/Typography';
import { Checkbox } from './Checkbox';
import { ContactForm } from './ContactForm';
import { phoneDigits } from './phoneDigits';
import type { ContactDetails } from './useContactDetails';
import {
  type CheckoutForm,
  type CheckoutFormRegistration,
  ContactInfoSectionName,
  FormHandlerAction,
} from '../checkoutForms';

type ContactInfoSectionProps = {
  contact: ContactDetails;
  promoEmailOptIn: boolean;
  setPromoEmailOptin: (isOptedIn: boolean) => void;
  handleFormForCheckout: (registration: CheckoutFormRegistration) => void;
};

const ids = testIds.checkout;

/** The contact details for the order, prefilled from the member's account. */
export function ContactInfoSection({
  contact,
  promoEmailOptIn,
  setPromoEmailOptin,
  handleFormForCheckout,
}: ContactInfoSectionProps) {
  const formRef = useRef<CheckoutForm>(null);

  const register = useEffectEvent((action: FormHandlerAction) =>
    handleFormForCheckout({ name: ContactInfoSectionName, action, formRef }),
  );
  useEffect(() => {
    register(FormHandlerAction.AddToValidation);
    return () => register(FormHandlerAction.RemoveFromValidation);
  }, []);

  if (contact.isLoading) {
    const isLower = contact.customer?.promotions?.some(({ emailOptIn }) => emailOptIn);
    return (
      <CustomSpinner color={colors.primary.red700} style={isLower ? styles.lowSpinner : styles.spinner} />
    );
  }
  return (
    <View testID={ids.contactInfoSectionWrapper}>
      <Typography.HeaderTwo accessibilityRole="header" style={styles.heading}>
        Contact Info
      </Typography.HeaderTwo>
      <ContactForm ref={formRef} defaultValues={contactOf(contact.customer)} />
      {!contact.isSubscribed && (
        <Checkbox
          title={appCopy.checkout.promoEmailOptin}
          checked={promoEmailOptIn}
          onPress={() => setPromoEmailOptin(!promoEmailOptIn)}
          testID={ids.promoEmailOptinCheckbox}
        />
      )}
    </View>
  );
}

const contactOf = ({ firstName, lastName, email, phone }: Partial<Customer> = {}): CustomerInfoForm => ({
  firstName: stringUtils.capitalizeEachWord(firstName),
  lastName: stringUtils.capitalizeEachWord(lastName),
  email: stringUtils.capitalizeEachWord(email),
  phoneNumber: phoneDigits(phone ?? ''),
});

const styles = StyleSheet.create({
  // The room of what follows: the ways to pay below must not move away under a finger.
  spinner: { height: 456 },
  // Who gets the e-mails already isn't asked about them.
  lowSpinner: { height: 396 },
  heading: { marginBottom: spacing.spaceThree },
});
