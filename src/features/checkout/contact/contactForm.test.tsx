import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { createRef } from 'react';
import { ContactForm } from './ContactForm';
import { showInMenu } from '../../../../tests/support/runInMenu';
import type { CheckoutForm } from '../checkoutForms';

test('an error disappears as soon as its field is corrected, and surrounding spaces are removed', async () => {
  const ref = createRef<CheckoutForm>();
  const contact = { firstName: '', lastName: 'Lee', email: 'ann@example.com ', phoneNumber: '5552345678' };
  showInMenu(<ContactForm ref={ref} defaultValues={contact} />);
  const validate = () => act(async () => ref.current?.validate({ shouldFocus: false }));
  expect(await validate()).toBe(false);
  expect(screen.getByText('Please enter your first name')).toBeVisible();

  fireEvent.changeText(screen.getByTestId('FirstNameInput'), ' Ann');
  await waitFor(() => expect(screen.queryByText('Please enter your first name')).not.toBeOnTheScreen());
  expect(await validate()).toBe(true);
  expect(ref.current?.values).toEqual({ ...contact, firstName: 'Ann', email: 'ann@example.com' });
});
