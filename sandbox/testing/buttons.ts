import type { Locator, Page } from '@playwright/test';

/** The button of just this name: not one that merely has it within its own. */
export const button = (page: Page, name: string | RegExp): Locator =>
  page.getByRole('button', { name, exact: true });

export const clickButton = (page: Page, name: string | RegExp): Promise<void> =>
  button(page, name).click();
