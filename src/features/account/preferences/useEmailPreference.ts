import { type PromotionSubscription, useAddPromotionMutation } from 'client-core';
import { appCopy } from '#/foundation/texts/copy';
import { triggerMutationWrapper } from '#/foundation/triggerMutationWrapper';
import { showToast } from '#/platform/toast';
import { ToastType } from '#/ui/ToastType';
import { useCompleteCustomerInfo } from '../session/useCompleteCustomerInfo';

const { emailToggleErrorText1, emailToggleErrorText2 } = appCopy.vellRewards.settings;

/** Whether the customer gets promotional e-mails, as the service has it, and the press that asks for the opposite. */
export function useEmailPreference() {
  const { data: customer, isFetching } = useCompleteCustomerInfo();
  const [addPromotion, { isLoading }] = useAddPromotionMutation();
  const promotions = customer?.promotions ?? [];
  const isOn = promotions.some(({ emailOptIn }) => emailOptIn);
  // Until the record has come anew, the switch shows what was before.
  const isBusy = isLoading || isFetching;

  const toggle = () => {
    if (!customer || isBusy) return;
    void triggerMutationWrapper(addPromotion(emailConsent(promotions, !isOn)), {
      onError: () =>
        showToast({
          type: ToastType.errorToast,
          text1: emailToggleErrorText1,
          text2: emailToggleErrorText2,
        }),
    });
  };

  return { email: customer?.email, isOn, isBusy, toggle };
}

function emailConsent(promotions: PromotionSubscription[], emailOptIn: boolean): PromotionSubscription {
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
