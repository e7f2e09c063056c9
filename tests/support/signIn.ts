import type { Page } from 'playwright-core';
import { demoMember } from '../stand-in/demoMember';

/** Fills in the identity service's page as the services' member. */
export async function signIn(page: Page) {
  await page.getByLabel('Email address').fill(demoMember.email);
  await page.getByLabel('Password').fill(demoMember.password);
  await page.getByRole('button', { name: 'Sign in' }).click();
}
