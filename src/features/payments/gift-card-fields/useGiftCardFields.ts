import { zodResolver } from '@hookform/resolvers/zod';
import { useController, useForm, useFormState } from 'react-hook-form';
import { type GiftCardFields, giftCardSchema } from './giftCardSchema';

/**
 * The state of a gift card form. `fields` are the props for `GiftCardFormInputRow`, and `submit` only passes on valid
 * cards.
 */
export function useGiftCardFields(onSubmit: (card: GiftCardFields) => void | Promise<void>) {
  const { control, handleSubmit } = useForm<GiftCardFields>({
    defaultValues: { cardNumber: '', pin: '' },
    resolver: zodResolver(giftCardSchema),
  });
  const cardNumber = useController({ control, name: 'cardNumber' });
  const pin = useController({ control, name: 'pin' });
  const { submitCount } = useFormState({ control });

  return {
    fields: {
      values: { cardNumber: cardNumber.field.value, pin: pin.field.value },
      errors: { cardNumber: cardNumber.fieldState.error?.message, pin: pin.fieldState.error?.message },
      submitCount,
      handleChange: (field: keyof GiftCardFields, text: string) =>
        ({ cardNumber, pin })[field].field.onChange(text),
    },
    submit: () => void handleSubmit(onSubmit)(),
  };
}
