import { clickButton, expect, type Page } from '@sandbox/test';

// Calls and steps that the tests of the goods receipt share.

export const CONSULT = 'POST /order/consult';
export const FINISH = 'POST /order/finish';
export const REFUSE = 'POST /order/refusal';
export const HUB = '/menu/tools/product-received';

/** Searches an invoice, which then can be counted or refused. */
export async function search(page: Page, order: string, invoice: string) {
  await page.getByPlaceholder('Número do pedido').fill(order);
  await page.getByPlaceholder('Número da nota fiscal').fill(invoice);
  await clickButton(page, 'Buscar');
  await expect(page.getByRole('button', { name: 'Contar', exact: true })).toBeVisible();
}

/** Types a product's code, where a phone would read it. */
export async function openProduct(page: Page, code: unknown) {
  await page.getByPlaceholder('Digite o código EAN').fill(String(code));
  await clickButton(page, 'Buscar');
}

export const quantity = (page: Page) => page.getByLabel('Quantidade');

/** Counts a product and goes on: to the next one, or to the list. */
export async function count(page: Page, code: unknown, number: string, button = 'Contar próximo') {
  await openProduct(page, code);
  await quantity(page).fill(number);
  await clickButton(page, button);
}
