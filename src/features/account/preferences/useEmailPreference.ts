import { type Customer, customerApiPromotion, type PromotionSubscription } from 'client-core';
import { appCopy } from '#/foundation/texts/copy';
import { showToast } from '#/platform/toast';
import { useCustomDispatch } from '#/state/storeHooks';
import { useOneAtATime } from '#/state/useOneAtATime';
import { confirmChange } from '../session/confirmChange';
import { useCompleteCustomerInfo } from '../session/useCompleteCustomerInfo';

const { emailToggleErrorText1, emailToggleErrorText2 } = appCopy.vellRewards.settings;

/** Whether the customer gets promotional e-mails, and the function that switches them on or off. */
export function useEmailPreference() {
  const dispatch = useCustomDispatch();
  const { data: customer, isError, isFetching, refetch } = useCompleteCustomerInfo();
  const { isRunning, run } = useOneAtATime();
  const isOn = getsEmails(customer);
  // Until the customer record has been fetched again, the switch still shows the old value.
  const isBusy = isRunning || isFetching;

  const change = async (): Promise<void> => {
    const { addPromotion } = customerApiPromotion.endpoints;
    const consent = emailConsent(customer?.promotions, !isOn);
    const request = dispatch(addPromotion.initiate(consent, { track: false }));
    const isMade = (record: Customer) => getsEmails(record) !== isOn;
    // The service accepts the change even if the consent to another promotion remains, which keeps the switch on.
    const isChanged = await dispatch(confirmChange(request, isMade, { isAnswerProof: false }));
    if (isChanged !== false) return;
    showToast({ type: 'errorToast', text1: emailToggleErrorText1, text2: emailToggleErrorText2 });
  };

  return {
    email: customer?.email,
    isOn,
    isBusy,
    toggle: () => {
      if (isBusy) return;
      if (customer) void run(change);
      // Nothing can be changed before the record has loaded.
      else if (isError) void refetch();
    },
  };
}

const getsEmails = (customer?: Customer): boolean =>
  customer?.promotions?.some(({ emailOptIn }) => emailOptIn) ?? false;

function emailConsent(promotions: PromotionSubscription[] = [], emailOptIn: boolean): PromotionSubscription {
  const former = promotions.find(({ promotionId }) => promotionId === '1');
  return {
    birthDate: former?.birthDate ?? '',
    contactMethods: former?.contactMethods ?? [],
    postalCode: former?.postalCode ?? '',
    tos: true,
    promotionId: former?.promotionId,
    emailOptIn,
    doNotSellFlag: former?.doNotSellFlag,
  };
}
