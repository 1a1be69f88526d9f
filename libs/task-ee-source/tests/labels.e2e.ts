import type { ReceivedRequest } from '@sandbox';
import { expect, type Page, test } from '@sandbox/test';
import { clickButton, ours } from '../../task-kind/tests/shelf-alert';

const PRINT = 'POST /v1/ee/print';
const QUERY = 'POST /v1/fetch/tasks/query';
const PRINTERS = 'GET /v1/ee/mobile-printers-list';

const isAboutQueue = ({ body }: ReceivedRequest) => body.query.state === 'PROCESSING';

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
  for (const wine of wines) sandbox.colleague.createTask('ee', wine);
  await open('/task/ee/list/sections');
});

test('labels go to a mobile printer, as many as each product needs', async ({ page, sandbox }) => {
  await openWines(page);
  await clickButton(page, 'Selecione itens');
  await clickButton(page, 'Selecionar tudo');
  // The second tap takes all of them back.
  await clickButton(page, 'Selecionar tudo');
  await expect(page.getByRole('button', { name: 'Seguinte' })).toBeDisabled();
  await page.getByRole('button', { name: 'Vinho Branco' }).click();
  await page.getByRole('button', { name: 'Vinho Tinto' }).click();
  await clickButton(page, 'Seguinte');
  await chooseMobile(page);
  await expect(page.getByText('Móvel - ZEBRA-B031-02')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Imprimir etiquetas' })).toBeDisabled();
  await page.getByRole('textbox').first().fill('3');
  await clickButton(page, 'Imprimir etiquetas');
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
  sandbox.mockResponse(PRINT, { status: 504, isProcessed: true });
  await clickButton(page, 'Imprimir etiquetas');
  await expect(page.getByText('Impressão enviada para fila')).toBeVisible();
  expect(sandbox.received(PRINT)).toHaveLength(1);
});

test.describe('without a live connection', () => {
  test.beforeEach(({ sandbox }) => sandbox.socket.refuseConnections());

  test('labels are printed with the current price, except those that a colleague has printed', async ({
    page,
    sandbox,
  }) => {
    await openWines(page);
    await clickButton(page, 'Selecione itens');
    await clickButton(page, 'Selecionar tudo');
    await clickButton(page, 'Seguinte');
    await inDialog(page, 'Impressão Pricefy');
    await inDialog(page, 'Seguinte');
    const [white, red] = sandbox.tasks({ type: 'ee', section: 'ADEGA' });
    if (!white || !red) throw new Error('The wines are gone');
    sandbox.colleague.updateTask(red, { current_price: 77.7 });
    sandbox.colleague.closeTask(white);
    await clickButton(page, 'Imprimir etiquetas');
    await expect(page.getByText('Impressão enviada para fila')).toBeVisible();
    expect(sandbox.received(PRINT)[0]?.body.tasks).toMatchObject([
      { hash: red.hash, current_price: 77.7 },
    ]);
    await expect(page.getByText('Nenhum item por resolver')).toBeVisible();
  });
});

test('a cancelled printer choice keeps what was chosen', async ({ page, sandbox }) => {
  sandbox.mockResponse(PRINTERS, { status: 500, times: 1 });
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

test('a job that failed can be sent again, also once the queue can’t be had', async ({
  page,
  sandbox,
}) => {
  await page.getByRole('tab', { name: 'Fila de Impressão' }).click();
  await page
    .getByRole('listitem')
    .filter({ hasText: 'Possui Erro' })
    .first()
    .getByRole('button')
    .last()
    .click();
  sandbox.mockResponse(QUERY, { status: 503, when: isAboutQueue });
  await expect(page.getByRole('tab', { name: 'Fila de Impressão' })).toBeHidden();
  await clickButton(page, 'Reenviar');
  await expect(page.getByText('Impressão reenviada')).toBeVisible();
  // This label has no error of its own. It counts as failed because it has waited for hours.
  expect(sandbox.received(PRINT)[0]?.body.tasks[0]).toMatchObject({ error_count: 0 });
});

test('the sections stay in place when the print queue is loaded', async ({
  page,
  sandbox,
  open,
}) => {
  const section = page.getByRole('button', { name: 'Adega' });
  const place = async () => (await section.boundingBox())?.y;
  for (const hasQueue of [true, false]) {
    const queue = sandbox.holdResponse(QUERY, isAboutQueue);
    await open('/task/ee/list/sections');
    await queue.arrived();
    await expect(section).toBeVisible();
    const before = await place();
    queue.release();
    const answer = hasQueue
      ? page.getByRole('tab', { name: 'Fila' })
      : page.getByText('por resolver');
    await expect(answer).toBeVisible();
    expect(await place()).toBe(before);
    // Once all labels are printed, the second round finds no queue.
    for (const job of sandbox.tasks({ type: 'ee', state: 'PROCESSING' })) {
      sandbox.colleague.finishPrintJob(job);
    }
  }
});

test.describe('on a low screen', () => {
  test.use({ viewport: { width: 390, height: 560 } });

  test('each tab is read from its top, however far down the other one was', async ({
    page,
    sandbox,
  }) => {
    sandbox.mockResponse(QUERY, {
      when: isAboutQueue,
      transform: ({ result: [job] }) => ({
        result: Array.from({ length: 12 }, (_, place) => ({ ...job, hash: `job ${place}` })),
      }),
    });
    const first = page.getByRole('main').getByRole('listitem').first();
    for (const name of ['Fila de Impressão', 'Pendentes']) {
      await expect(first).toBeInViewport({ ratio: 1 });
      await page.getByRole('main').hover();
      await page.mouse.wheel(0, 400);
      await expect(first).not.toBeInViewport();
      await page.getByRole('tab', { name }).click();
      await expect(first).toBeInViewport({ ratio: 1 });
    }
  });
});
