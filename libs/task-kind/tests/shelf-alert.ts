/** What the browser tests share that open and answer tasks about products on the shelf. */

import type { Sandbox } from '@sandbox';
import { button, clickButton, expect, type Page } from '@sandbox/test';

export { button, clickButton };

export const INJECT = 'POST /v1/inject/*';
export const COMPLETE = 'POST /v1/manage/complete';
export const FIND_PRODUCT = 'POST /v1/find/one';

/** What sets a test's own tasks apart from the seed's. */
export const ours = { section: 'ADEGA', product_name: 'VINHO TINTO' };

/** Presses a button of the open dialog. The page below may have one of the same name. */
export const confirm = (page: Page, name = 'Finalizar') =>
  page.getByRole('dialog').getByRole('button', { name, exact: true }).click();

/**
 * Opens the test's own task, beginning at the task center.
 * @param way what there is to choose between the kind and the section, such as an online channel
 */
export async function openOurs(page: Page, title: string, ...way: string[]): Promise<void> {
  await page.goto('/menu/task/center/taskcenter');
  for (const name of [title, ...way, 'Adega', 'Vinho Tinto']) {
    await page.getByRole('button', { name }).first().click();
  }
}

/** What was raised and closed, in order: the code of each new task's kind, and "complete". */
export const steps = (sandbox: Sandbox): string =>
  sandbox
    .received('POST /v1/*/*')
    .flatMap(({ path }) => /(?:inject|manage)\/(\w+)$/.exec(path)?.[1] ?? [])
    .join(' ');

/** The task as the app has last closed it. */
export const closed = (sandbox: Sandbox) => sandbox.received(COMPLETE).at(-1)?.body;

/** Fills in the form for a new price, which a closed task has led to. */
export async function typeNewPrice(page: Page): Promise<void> {
  await page.getByRole('button', { name: 'Motivo de solicitação' }).click();
  await page.getByRole('radio', { name: 'Preço regular errado' }).click();
  await confirm(page, 'Continuar');
  await page.getByRole('button', { name: 'Qual preço está errado?' }).click();
  await page.getByRole('checkbox', { name: 'Preço família' }).click();
  await confirm(page, 'Continuar');
  await page.getByLabel('Preço correto').fill('5');
}

export async function askForNewPrice(page: Page): Promise<void> {
  await typeNewPrice(page);
  await clickButton(page, 'Enviar');
  await confirm(page, 'Sim, confirmar!');
  await expect(page.getByText('Solicitação enviada com sucesso!')).toBeVisible();
}
