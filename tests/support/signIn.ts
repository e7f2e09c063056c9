import type { Page } from 'playwright-core';
import { demoMember } from '../stand-in/demoMember';

/** Signs in on the identity service's page as an existing member. */
export async function signIn(
  page: Page,
  { email, password }: Pick<typeof demoMember, 'email' | 'password'> = demoMember,
) {
  await page.getByLabel('Email address').fill(email);
  await page.getByLabel('Password').fill(password);
  await page.getByRole('button', { name: 'Sign in' }).click();
}
