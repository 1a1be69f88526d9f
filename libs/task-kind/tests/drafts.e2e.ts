import { expect, type Page, test } from '@sandbox/test';
import { clickButton, ours } from './shelf-alert';

/** Starts the app again, and opens the test's own task. */
async function openOurs(page: Page, kind: string) {
  await page.goto(`/task/${kind}/list/sections`);
  await page.getByRole('button', { name: 'Adega' }).click();
  await page.getByRole('button', { name: 'Vinho Tinto' }).click();
}

test('an answer can be finished after the app has ended in the middle of it', async ({
  page,
  sandbox,
}) => {
  sandbox.colleague.createTask('apv', { ...ours, product: 'plain' });
  sandbox.colleague.createTask('rg', { ...ours, product: 'plain' });
  const reason = page.getByRole('textbox', { name: 'Qual é o motivo?' });
  const explain = async () => {
    await openOurs(page, 'apv');
    await clickButton(page, 'Sim');
    await clickButton(page, 'Pronto, continuar');
  };
  await explain();
  await page.getByRole('radio', { name: 'Outro motivo' }).click();
  await reason.fill('Mofo na prateleira');

  const boxes = page.getByPlaceholder('Digite a quantidade de caixas');
  await openOurs(page, 'rg');
  await boxes.fill('12');

  await openOurs(page, 'rg');
  await expect(boxes).toHaveValue('12');
  await explain();
  await expect(reason).toHaveValue('Mofo na prateleira');
});

test('after the user has left a task, its form is blank again', async ({ page, sandbox }) => {
  sandbox.colleague.createTask('rg', { ...ours, product: 'plain' });
  const boxes = page.getByPlaceholder('Digite a quantidade de caixas');
  await openOurs(page, 'rg');
  await boxes.fill('12');
  await clickButton(page, 'Tela anterior');
  await page.getByRole('button', { name: 'Vinho Tinto' }).click();
  await expect(boxes).toHaveValue('');
  await openOurs(page, 'rg');
  await expect(boxes).toHaveValue('');
});
