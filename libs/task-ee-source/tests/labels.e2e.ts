import { expect, type Page, test } from '@sandbox/test';
import { ours, press } from '../../task-kind/tests/shelf-alert';

const PRINT = 'POST /v1/ee/print';
const PRINTERS = 'GET /v1/ee/mobile-printers-list';

const wines = ['VINHO TINTO', 'VINHO BRANCO'].map((product_name) => ({
  ...ours,
  product_name,
  product: product_name.endsWith('TINTO') ? ('plain' as const) : ('weighed' as const),
}));

async function openWines(page: Page) {
  await page.getByRole('button', { name: 'Adega' }).click();
}

const inDialog = (page: Page, name: string) =>
  page.getByRole('dialog').getByText(name, { exact: true }).click();

async function chooseMobile(page: Page) {
  await inDialog(page, 'Impressão Móvel');
  await inDialog(page, 'Seguinte');
  await expect(page.getByRole('button', { name: 'Seguinte' }).last()).toBeDisabled();
  await page.getByRole('dialog').getByText('ZEBRA-B031-02').click();
  await inDialog(page, 'Seguinte');
}

test.beforeEach(async ({ sandbox, open }) => {
  for (const wine of wines) sandbox.colleague.create('ee', wine);
  await open('/task/ee/list/sections');
});

test('labels go to a mobile printer, as many as each product needs', async ({ page, sandbox }) => {
  await openWines(page);
  await press(page, 'Selecione itens');
  await press(page, 'Selecionar tudo');
  await press(page, 'Selecionar tudo');
  await expect(page.getByRole('button', { name: 'Seguinte' })).toBeDisabled();
  await page.getByRole('button', { name: 'Vinho Branco' }).click();
  await page.getByRole('button', { name: 'Vinho Tinto' }).click();
  await press(page, 'Seguinte');
  await chooseMobile(page);
  await expect(page.getByText('Móvel - ZEBRA-B031-02')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Imprimir etiquetas' })).toBeDisabled();
  const labels = page.getByRole('textbox').first();
  await labels.fill('3');
  // Scanned into the wrong place.
  await labels.pressSequentially('7899428000104');
  await expect(labels).toHaveValue('3');
  await press(page, 'Imprimir etiquetas');
  await expect(page.getByText('Impressão enviada para fila')).toBeVisible();
  const [sent] = sandbox.received(PRINT).map(({ body }) => body.tasks);
  expect(sent).toHaveLength(1);
  expect(sent[0]).toMatchObject({
    // The first one chosen stands first.
    product_name: 'VINHO BRANCO',
    quantity_labels_sent: 3,
    mobile_printer: 'ZEBRA-B031-02',
  });
  await expect(page.getByText('1 item por resolver')).toBeVisible();
});

test('labels whose answer was lost are not printed twice', async ({ page, sandbox }) => {
  await openWines(page);
  await page.getByRole('button', { name: 'Vinho Tinto' }).click();
  await inDialog(page, 'Impressão Pricefy');
  await inDialog(page, 'Seguinte');
  sandbox.on(PRINT, { status: 504, afterWork: true });
  await press(page, 'Imprimir etiquetas');
  await expect(page.getByText('Impressão enviada para fila')).toBeVisible();
  expect(sandbox.received(PRINT)).toHaveLength(1);
});

test('a cancelled printer choice keeps what was chosen', async ({ page, sandbox }) => {
  sandbox.on(PRINTERS, { status: 500, times: 1 });
  await openWines(page);
  await page.getByRole('button', { name: 'Vinho Tinto' }).click();
  await inDialog(page, 'Impressão Móvel');
  await inDialog(page, 'Seguinte');
  await expect(page.getByText('Erro ao buscar impressoras')).toBeVisible();
  await inDialog(page, 'Voltar');
  await page.getByRole('button', { name: 'Vinho Tinto' }).click();
  await inDialog(page, 'Impressão Pricefy');
  await inDialog(page, 'Seguinte');
  await expect(page.getByText('Vinho Tinto')).toBeVisible();
});

test('a job that failed can be sent again', async ({ page, sandbox }) => {
  await page.getByRole('tab', { name: 'Fila de Impressão' }).click();
  await page
    .getByRole('listitem')
    .filter({ hasText: 'Possui Erro' })
    .first()
    .getByRole('button')
    .last()
    .click();
  await press(page, 'Reenviar');
  await expect(page.getByText('Impressão reenviada')).toBeVisible();
  expect(sandbox.received(PRINT)[0]?.body.tasks[0]).toMatchObject({ error_count: 0 });
});
