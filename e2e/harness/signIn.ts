import type { Page } from 'playwright-core';
import { TEST_PASSWORD, TEST_PHONE } from '@marketplace/records/employers';

/** Goes from the first screen of a new installation to the sign-in screen. */
export async function startHiring(page: Page): Promise<void> {
  await page.getByRole('button', { name: 'Select', exact: true }).click();
  await page.getByRole('button', { name: 'I want to hire' }).click();
  await page.getByLabel('Mobile Number').waitFor();
}

/** Goes from the sign-in screen to the password field. */
export async function enterPhoneNumber(page: Page, phone = TEST_PHONE): Promise<void> {
  await page.getByLabel('Mobile Number').fill(phone);
  await page.getByRole('button', { name: 'Proceed' }).click();
}

export async function enterPassword(page: Page, password = TEST_PASSWORD): Promise<void> {
  await page.getByLabel('Enter password').fill(password);
  await page.getByRole('button', { name: 'Login as recruiter' }).click();
}

/** Signs in with the test password, from the sign-in screen to the home. */
export async function signIn(page: Page, phone = TEST_PHONE): Promise<void> {
  await enterPhoneNumber(page, phone);
  await enterPassword(page);
  await page.getByRole('tab', { name: 'JOBS' }).waitFor();
}
