/** What a user does in front of a competitor's shelf, for the tests of this folder. */
import { clickButton, expect, type Page, type Phone } from '@sandbox/test';

export const INJECT = 'POST /v1/inject/apc';

export const openChooser = (page: Page) =>
  page.getByRole('button', { name: 'Selecione o concorrente' }).click();

export async function chooseCompetitor(page: Page, name: string) {
  await openChooser(page);
  const dialog = page.getByRole('dialog');
  await dialog.getByPlaceholder('Buscador').fill(name);
  await dialog.getByRole('radio', { name, exact: true }).first().click();
  await clickButton(page, 'Salvar');
  await expect(dialog).toBeHidden();
}

export async function takePhoto(page: Page) {
  await clickButton(page, 'Tirar foto');
  // The camera takes the place of the form. Its own button has the same name.
  await expect(page.getByLabel('Comentário')).toBeHidden();
  await clickButton(page, 'Tirar foto');
  await clickButton(page, 'Confirmar');
}

export const scan = async (page: Page, phone: Phone, { ean }: { ean?: string | number }) => {
  await clickButton(page, 'Adicionar produto');
  await phone.scan(String(ean));
};

export async function fillItem(page: Page, price: string) {
  await page.getByPlaceholder('Digite').fill(price);
  await takePhoto(page);
  await clickButton(page, 'Seguinte');
  await clickButton(page, 'Adicionar');
}

/** Starts the app again and goes on with the items noted before. */
export async function reopenCollection(page: Page) {
  await page.goto('/task-apc/creation/batch');
  await page.getByRole('tab', { name: 'Pendentes' }).click();
  await page.getByRole('button', { name: 'ATACADO DO VALE' }).click();
}

/** Chooses a competitor and scans the first product there, which opens its form. */
export async function beginCollection(
  page: Page,
  phone: Phone,
  product: { ean?: string | number },
) {
  await page.goto('/task-apc/creation/batch');
  await chooseCompetitor(page, 'ATACADO DO VALE');
  await scan(page, phone, product);
}
