import { clickButton, expect, type Page, sleepUntil, test } from '@sandbox/test';
import { consult } from './consult';

const FIND = 'POST /v1/find/one';
const CREATED = 'Tarefa criada com sucesso.';
const FAILED = 'Não foi possível criar a tarefa. Tente novamente.';

/** Opens a card, raises its task, reads the outcome, and closes the card. */
async function raiseTask(page: Page, card: string, button: string, outcome = CREATED) {
  await clickButton(page, card);
  await clickButton(page, button);
  await clickButton(page, 'Confirmar');
  await expect(page.getByText(outcome)).toBeVisible();
  await expect(page.getByRole('dialog')).toBeHidden();
  await clickButton(page, 'Dispensar');
  await clickButton(page, card);
}

// In Tokyo, a day that the user picks begins while it is still the day before in UTC.
test.use({ now: '2026-03-02T09:30:00-03:00', timezoneId: 'Asia/Tokyo' });
test.beforeEach(({ open }) => open('/menu/material-consult'));

test('every kind of task can be raised, once', async ({ page, sandbox }) => {
  const product = sandbox.product('tillPriceDiffers');
  const raised = (type: string) =>
    sandbox.tasks({ store: 'B031', type, sku: String(product.sku), origin: 'CP' });
  await consult(page, 'Consulta Preço Venda', product);

  await raiseTask(page, 'Reabastecer', 'Criar tarefa');
  const again = 'Já há uma tarefa pendente para esse produto.';
  await raiseTask(page, 'Reabastecer', 'Criar tarefa', again);
  expect(raised('rg')).toHaveLength(1);

  await raiseTask(page, 'Ajuste de Estoque', 'Criar tarefa');
  expect(raised('ae')).toMatchObject([{ internal_status: 'TO_CHECKER' }]);

  await raiseTask(page, 'Emissão de Etiqueta', 'Solicitar etiqueta');
  expect(raised('ee')).toMatchObject([{ old_price: 4.39, new_price: 2.89 }]);

  await clickButton(page, 'Alerta de Validade');
  await expect(page.getByRole('button', { name: 'Criar tarefa' })).toBeDisabled();
  await page.getByRole('button', { name: 'Selecione...' }).click();
  await page.getByRole('button', { name: /20 de março/ }).click();
  await clickButton(page, 'Confirmar');
  // Closes the card, since `raiseTask` opens it.
  await clickButton(page, 'Alerta de Validade');
  await raiseTask(page, 'Alerta de Validade', 'Criar tarefa');
  expect(raised('av')).toMatchObject([{ date_validity: '2026-03-20T12:00:00' }]);
  const checkDate = `${again} Confira se a data é a mesma.`;
  await raiseTask(page, 'Alerta de Validade', 'Criar tarefa', checkDate);
});

test('a label that is requested on a page of yesterday has the price of today', async ({
  page,
  sandbox,
}) => {
  const product = sandbox.product('tillPriceDiffers');
  await consult(page, 'Consulta Preço Venda', product);
  const mend = sandbox.mockResponse(FIND, { status: 500 });
  await sleepUntil(page, sandbox.clock, '2026-03-03T07:00:00-03:00');
  await raiseTask(page, 'Emissão de Etiqueta', 'Solicitar etiqueta', FAILED);
  mend();
  sandbox.mockResponse(FIND, { transform: (found) => ({ ...found, priceCurrent: '5.49' }) });
  await raiseTask(page, 'Emissão de Etiqueta', 'Solicitar etiqueta');
  expect(sandbox.tasks({ store: 'B031', type: 'ee', sku: String(product.sku) })).toMatchObject([
    { new_price: 5.49 },
  ]);
});

test('a stock count that is raised on a page of yesterday has the stock of today', async ({
  page,
  sandbox,
}) => {
  const product = sandbox.product('plain');
  await consult(page, 'Consulta Preço Venda', product);
  // Until the user's rights are checked, nothing is refreshed: the page keeps yesterday's stock.
  const rights = sandbox.holdResponse('POST /v2/auth/permission');
  sandbox.mockResponse(FIND, { transform: (found) => ({ ...found, stockInventory: '43' }) });
  await sleepUntil(page, sandbox.clock, '2026-03-03T07:00:00-03:00');
  await raiseTask(page, 'Ajuste de Estoque', 'Criar tarefa');
  expect(sandbox.tasks({ store: 'B031', type: 'ae', sku: String(product.sku) })).toMatchObject([
    { stock: 43 },
  ]);
  // The task can also be raised while the product service hangs.
  const found = sandbox.holdResponse(FIND);
  await sleepUntil(page, sandbox.clock, '2026-03-04T07:00:00-03:00');
  const raised = raiseTask(page, 'Reabastecer', 'Criar tarefa');
  await found.arrived();
  await page.clock.runFor(5_000);
  await raised;
  rights.release();
});

test('after a failure the same task can be raised again', async ({ page, sandbox }) => {
  sandbox.mockResponse('POST /v1/inject/rg', { status: 500, times: 1 });
  await consult(page, 'Consulta Preço Venda', sandbox.product('plain'));
  await raiseTask(page, 'Reabastecer', 'Criar tarefa', FAILED);
  await raiseTask(page, 'Reabastecer', 'Criar tarefa');
});

test('the open list of tasks has the one that was just raised', async ({ page, sandbox }) => {
  await consult(page, 'Consulta Gerencial', sandbox.product('plain'));
  await page.getByRole('tab', { name: 'Tarefas' }).click();
  const restocking = page.getByText('Reabastecimento de Gôndola');
  await expect(page.getByText(/últimos 7 dias/)).toBeVisible();
  await expect(restocking).toBeHidden();
  await raiseTask(page, 'Reabastecer', 'Criar tarefa');
  await expect(restocking).toBeVisible();
});

test('a list of tasks that loads while one is being raised has that one, too', async ({
  page,
  sandbox,
}) => {
  await consult(page, 'Consulta Gerencial', sandbox.product('plain'));
  const list = sandbox.holdResponse('POST /v1/fetch/tasks/query');
  await page.getByRole('tab', { name: 'Tarefas' }).click();
  await list.arrived();
  const created = sandbox.holdResponse('POST /v1/inject/rg');
  const raised = raiseTask(page, 'Reabastecer', 'Criar tarefa');
  await created.arrived();
  list.release();
  await expect(page.getByText(/últimos 7 dias/)).toBeVisible();
  created.release();
  await raised;
  await expect(page.getByText('Reabastecimento de Gôndola')).toHaveCount(1);
});

test('a task is also in the list whose rows were read before it, but come after it', async ({
  page,
  sandbox,
}) => {
  await consult(page, 'Consulta Gerencial', sandbox.product('plain'));
  const list = sandbox.holdResponse('POST /v1/fetch/tasks/query');
  await page.getByRole('tab', { name: 'Tarefas' }).click();
  await list.arrived();
  await raiseTask(page, 'Reabastecer', 'Criar tarefa');
  list.release();
  await expect(page.getByText('Reabastecimento de Gôndola')).toBeVisible();
});

test('a list of tasks that could not be loaded still says so after one was raised', async ({
  page,
  sandbox,
}) => {
  await consult(page, 'Consulta Gerencial', sandbox.product('plain'));
  const mend = sandbox.mockResponse('POST /v1/fetch/tasks/query', { status: 500 });
  await page.getByRole('tab', { name: 'Tarefas' }).click();
  await expect(page.getByText('Não foi possível carregar')).toBeVisible();
  mend();
  await clickButton(page, 'Dispensar');
  await raiseTask(page, 'Reabastecer', 'Criar tarefa');
  await page.getByRole('button', { name: 'Tentar novamente' }).click();
  await expect(page.getByText('Reabastecimento de Gôndola')).toBeVisible();
});

test('a dialog that was left open is gone when the next product is shown', async ({
  page,
  sandbox,
}) => {
  await consult(page, 'Consulta Preço Venda', sandbox.product('plain'));
  await clickButton(page, 'Reabastecer');
  await clickButton(page, 'Criar tarefa');
  await expect(page.getByRole('dialog')).toBeVisible();
  await page.goBack();
  await consult(page, 'Consulta Preço Venda', sandbox.product('packOfTwelve'));
  await expect(page.getByRole('dialog')).toBeHidden();
});

test.describe('in a pharmacy', () => {
  test.use({ store: 'O117' });

  test('no task for a label can be raised', async ({ page, sandbox }) => {
    await consult(page, 'Consulta Preço Venda', sandbox.product('plain'));
    await raiseTask(page, 'Emissão de Etiqueta', 'Solicitar etiqueta', FAILED);
    expect(sandbox.received('POST /v1/inject/ee')).toEqual([]);
  });
});

test.describe('on a small phone', () => {
  test.use({ viewport: { width: 320, height: 568 } });

  test('the button of an open card is not covered by the scan button', async ({
    page,
    sandbox,
  }) => {
    await consult(page, 'Consulta Preço Venda', sandbox.product('plain'));
    await clickButton(page, 'Ajuste de Estoque');
    /** Where a button's top edge is (`share` 0) or its bottom edge (1). */
    const edge = async (name: string, share: number) => {
      const box = await page.getByRole('button', { name }).boundingBox();
      return (box?.y ?? 0) + (box?.height ?? 0) * share;
    };
    await expect
      .poll(async () => (await edge('Escanear código', 0)) - (await edge('Criar tarefa', 1)))
      .toBeGreaterThan(0);
  });
});
