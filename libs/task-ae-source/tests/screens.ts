/** What the browser tests of stock adjustments share. */

import type { Page } from '@sandbox/test';

export const UPDATE = 'POST /v1/manage/update';
export const INJECT = 'POST /v1/inject/*';

/** What sets a test's own tasks apart from the seed's. */
export const wine = {
  section: 'ADEGA',
  product_name: 'VINHO TINTO',
  unit: 'UN',
  weight_variable: false,
};

export const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
export const press = (page: Page, name: string) => button(page, name).click();
export const confirm = (page: Page) => press(page, 'Confirmar');

/** Opens the only task of the test's own, beginning at the sections. */
export async function openTask(page: Page): Promise<void> {
  await page.getByRole('button', { name: 'Adega' }).click();
  await page.getByRole('button', { name: 'Vinho Tinto' }).click();
}

export async function count(page: Page, place: string, amount: string): Promise<void> {
  const lines = page.getByRole('group', { name: place }).getByRole('textbox');
  await lines.last().fill('');
  await lines.last().pressSequentially(amount);
}

export async function chooseMotive(page: Page, motive: string, typed?: string): Promise<void> {
  await page.getByRole('radio', { name: motive }).click();
  if (typed) await page.getByRole('textbox', { name: 'Qual é o motivo?' }).fill(typed);
  await press(page, 'Continuar');
}

/** Opens an address. Gives a function that makes a change and waits until the app has heard of it. */
export async function openListening(page: Page, address: string) {
  const connected = page.waitForEvent('websocket');
  await page.goto(address);
  const socket = await connected;
  return async (change: () => { hash: string }): Promise<void> => {
    const heard = socket.waitForEvent('framereceived', ({ payload }) =>
      payload.includes(changed.hash),
    );
    const changed = change();
    await heard;
  };
}
