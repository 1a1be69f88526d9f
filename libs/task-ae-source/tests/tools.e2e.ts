import type { Sandbox } from '@sandbox';
import { expect, type Page, sleepUntil, test } from '@sandbox/test';
import { button, chooseMotive, confirm, INJECT, press, UPDATE, wine } from './screens';

/** The key under which the device keeps the products to be counted. */
const KEPT = '@taskAETempData';

test.describe('in a store that hears of its negative stock', () => {
  test.use({ person: 'wholesale' });
  let alert: ReturnType<Sandbox['colleague']['createTask']>;
  test.beforeEach(async ({ page, open, sandbox }) => {
    sandbox.grant('wholesale', 'STOCK_ADJUST_CREATE');
    alert = sandbox.colleague.createTask('ae', {
      ...wine,
      store: 'B100',
      product: 'withoutEan',
      origin: 'RIN',
      internal_status: 'AWAIT_DECISION',
      stock_origin: '0002',
      history: [],
    });
    await open('/task/ae/tool');
    await expect(page.getByText('Nenhum item por resolver')).toBeVisible();
    await page.getByRole('tab', { name: 'Estoque negativo' }).click();
    await page.getByRole('button', { name: 'Vinho Tinto' }).click();
    await expect(page.getByText('0002', { exact: true })).toBeVisible();
  });

  test('an alert is sent to the checker', async ({ page, sandbox }) => {
    await press(page, 'Criar tarefa');
    await expect(page.getByRole('dialog')).not.toContainText('NaN');
    await confirm(page);
    await expect(page.getByText('Alerta criado e enviado para o conferente')).toBeVisible();
    await page.getByRole('tab', { name: 'Pendente' }).click();
    await expect(page.getByRole('button', { name: 'Vinho Tinto' })).toBeVisible();
    expect(sandbox.received(UPDATE)[0]?.body).toMatchObject({
      internal_status: 'TO_CHECKER',
      state: 'PENDING',
      history: [{ type_user_action: 'MANAGER', type_action: 'STARTED' }],
    });
  });

  test('an alert that a colleague has sent to the checker isn’t sent again', async ({
    page,
    sandbox,
  }) => {
    await press(page, 'Criar tarefa');
    sandbox.colleague.updateTask(alert, { internal_status: 'TO_CHECKER' });
    await expect(page.getByText('Pendente', { exact: true })).toBeVisible();
    await confirm(page);
    await expect(page.getByText('Outra pessoa já tratou esta tarefa.')).toBeVisible();
    expect(sandbox.received(UPDATE)).toEqual([]);
  });

  test('an alert that was sent to the checker without an answer isn’t blamed on a colleague', async ({
    page,
    sandbox,
  }) => {
    sandbox.mockResponse(UPDATE, { status: 504, isProcessed: true });
    const heal = sandbox.mockResponse('POST /v1/fetch/tasks/query', { status: 504 });
    await press(page, 'Criar tarefa');
    await confirm(page);
    await expect(page.getByText('Erro ao criar a tarefa')).toBeVisible();
    heal();
    await expect(page.getByText('Pendente', { exact: true })).toBeVisible();
    await confirm(page);
    await expect(page.getByText('Alerta criado e enviado para o conferente')).toBeVisible();
    await expect(page.getByRole('tab', { name: 'Estoque negativo' })).toBeVisible();
    expect(sandbox.received(UPDATE)).toHaveLength(1);
  });

  test('an alert is discarded; when that fails, it is still in the list', async ({
    page,
    sandbox,
  }) => {
    sandbox.mockResponse(UPDATE, { status: 500, times: 1 });
    await press(page, 'Excluir item');
    await chooseMotive(page, 'Erro de lançamento');
    await expect(page.getByText('Erro ao excluir a solicitação')).toBeVisible();
    await page.getByRole('button', { name: 'Vinho Tinto' }).click();
    await press(page, 'Excluir item');
    await chooseMotive(page, 'Outro motivo', 'Já corrigido');
    await expect(page.getByText('Solicitação excluída com sucesso')).toBeVisible();
    await expect(page.getByText('Você tem tudo em ordem')).toBeVisible();
    expect(sandbox.received(UPDATE)[1]?.body).toMatchObject({
      internal_status: 'DISCARTED',
      state: 'DISCARTED',
      user_closed: 'Everton Pacheco',
      history: [{ type_action: 'DISCARTED', justification_action: 'Já corrigido' }],
    });
  });

  test('another reason empties the typed one, a second tap on the same doesn’t', async ({
    page,
  }) => {
    const choose = (motive: string) => page.getByRole('radio', { name: motive }).click();
    const typed = page.getByRole('textbox', { name: 'Qual é o motivo?' });
    await press(page, 'Excluir item');
    await choose('Outro motivo');
    await typed.fill('Já corrigido');
    await choose('Outro motivo');
    await expect(typed).toHaveValue('Já corrigido');
    await choose('Erro de lançamento');
    await choose('Outro motivo');
    await expect(typed).toHaveValue('');
  });
});

async function add(page: Page, code: string) {
  await page.getByPlaceholder('Digite o código...').fill(code);
  await page.getByPlaceholder('Digite o código...').press('Enter');
}
const openBatch = async (page: Page) => {
  await page.goto('/task/ae/tool');
  await press(page, 'Criar solicitação');
};

test('while one code is looked up the next can be typed, and the way back is free', async ({
  page,
  sandbox,
}) => {
  await openBatch(page);
  const [slow, quick] = [sandbox.product('plain'), sandbox.product('weighed')];
  const held = sandbox.holdResponse(
    'POST /v1/find/one',
    ({ body }) => body.ean === String(slow.ean),
  );
  await add(page, String(slow.ean));
  await held.arrived();
  // Codes are printed in groups of digits, and some users type the gaps.
  await add(page, ` ${String(quick.ean).replace(/(.{6})/, '$1 ')}`);
  const rows = page.getByRole('listitem');
  await expect(rows).toHaveCount(1);
  await press(page, 'Tela anterior');
  await press(page, 'Criar solicitação');
  await expect(rows).toHaveCount(1);
  await page.getByPlaceholder('Digite o código...').fill('99');
  held.release();
  await expect(rows).toHaveCount(2);
  await expect(page.getByPlaceholder('Digite o código...')).toHaveValue('99');
});

test.describe('a list of the evening before', () => {
  test.use({ now: '2026-03-02T19:00:00-03:00' });

  test('shows and sends the stock of today', async ({ page, sandbox }) => {
    const setStock = (stockInventory: string) =>
      sandbox.mockResponse('POST /v1/find/one', {
        transform: (product) => ({ ...product, stockInventory }),
      });
    setStock('41');
    await openBatch(page);
    await add(page, String(sandbox.product('plain').ean));
    const row = page.getByRole('listitem');
    await expect(row).toContainText('41 UN');
    setStock('42');
    await sleepUntil(page, sandbox.clock, '2026-03-03T07:00:00-03:00');
    await expect(row).toContainText('42 UN');
    const { ean } = sandbox.product('plain');
    expect(sandbox.received('POST /v1/find/one').at(-1)?.body).toMatchObject({ ean: String(ean) });

    setStock('43');
    // Until the user's rights are checked, nothing is refreshed.
    const rights = sandbox.holdResponse('POST /v2/auth/permission');
    await sleepUntil(page, sandbox.clock, '2026-03-04T07:00:00-03:00');
    await press(page, 'Criar solicitação');
    await confirm(page);
    await expect(page.getByText('As solicitações foram enviadas')).toBeVisible();
    expect(sandbox.received(INJECT)[0]?.body).toMatchObject({ stock: 43 });
    rights.release();
  });

  test('is sent with the last known stocks if the product service hangs', async ({
    page,
    sandbox,
  }) => {
    await openBatch(page);
    // As many as a browser has connections.
    const traits = ['plain', 'packOfTwelve', 'weighed', 'onOffer', 'soldOut', 'longName'] as const;
    for (const [at, trait] of traits.entries()) {
      await add(page, String(sandbox.product(trait).ean));
      await expect(page.getByRole('listitem')).toHaveCount(at + 1);
    }
    const found = sandbox.holdResponse('POST /v1/find/one');
    await sleepUntil(page, sandbox.clock, '2026-03-03T07:00:00-03:00');
    await found.arrived(traits.length);
    await press(page, 'Criar solicitação');
    await confirm(page);
    await page.clock.runFor(10_000);
    await expect.poll(() => sandbox.received(INJECT)).toHaveLength(traits.length);
  });
});

test('if the app ends while it sends the requests, the next try goes on with the rest', async ({
  page: first,
  context,
  sandbox,
}) => {
  const codes = (['plain', 'weighed', 'packOfTwelve'] as const).map((trait) =>
    sandbox.product(trait),
  );
  await openBatch(first);
  for (const { ean } of codes) {
    await add(first, String(ean));
    await expect(first.getByPlaceholder('Digite o código...')).toHaveValue('');
  }
  await add(first, String(codes[0]?.ean));
  await expect(first.getByText('O produto já se encontra na lista.')).toBeVisible();

  // The service has taken the second when the app ends.
  const second = sandbox.holdResponse(INJECT, ({ body }) => body.ean === String(codes[1]?.ean));
  await press(first, 'Criar solicitação');
  await confirm(first);
  await second.arrived();
  await first.close();
  const page = await context.newPage();
  await openBatch(page);
  second.release();
  await expect(page.getByText('2 itens por resolver')).toBeVisible();

  await press(page, 'Criar solicitação');
  await confirm(page);
  await expect(page.getByText('Produtos com solicitação em andamento')).toBeVisible();
  const sent = sandbox.received(INJECT).map(({ body }) => body.ean);
  const [done, unanswered, left] = codes.map(({ ean }) => String(ean));
  expect(sent).toEqual([done, unanswered, unanswered, left]);
  await press(page, 'Criar solicitação');
  await expect(page.getByText('Nenhum produto selecionado')).toBeVisible();
});

test('after a lost answer nothing more is sent, and the next try begins with the requests that never went out', async ({
  page,
  sandbox,
}) => {
  await openBatch(page);
  const codes = (['plain', 'weighed'] as const).map((trait) => String(sandbox.product(trait).ean));
  for (const code of codes) {
    await add(page, code);
    await expect(page.getByPlaceholder('Digite o código...')).toHaveValue('');
  }
  sandbox.mockResponse(INJECT, { status: 504, times: 1 });
  const send = async () => {
    await press(page, 'Criar solicitação');
    await confirm(page);
  };
  await send();
  await expect(page.getByText('Ocorreu um erro ao enviar as solicitações')).toBeVisible();
  await press(page, 'Criar solicitação');
  await expect(page.getByText('2 itens por resolver')).toBeVisible();
  await send();
  await expect(page.getByText('As solicitações foram enviadas para o conferente')).toBeVisible();
  const [silent, unsent] = codes;
  expect(sandbox.received(INJECT).map(({ body }) => body.ean)).toEqual([silent, unsent, silent]);
});

test('a user who leaves while the requests are sent is not led further back', async ({
  page,
  sandbox,
}) => {
  await openBatch(page);
  await add(page, String(sandbox.product('plain').ean));
  await expect(page.getByText('1 item por resolver')).toBeVisible();
  const late = sandbox.holdResponse(INJECT);
  await press(page, 'Criar solicitação');
  await confirm(page);
  await late.arrived();
  await page.goBack();
  late.release();
  await expect(page.getByText('As solicitações foram enviadas para o conferente')).toBeVisible();
  await press(page, 'Criar solicitação');
  await expect(page.getByText('Nenhum produto selecionado')).toBeVisible();
});

test('products that fail stay in the list, and so do those of another store', async ({
  page,
  sandbox,
}) => {
  const { ean, sku: listed } = sandbox.product('plain');
  const { sku } = sandbox.product('withoutEan');
  const others = { storeCode: 'B034', sku: '1', ean: '2', longName: 'DE OUTRA LOJA' };
  await page.addInitScript(
    ([key, list]) => localStorage.getItem(key) ?? localStorage.setItem(key, list),
    [`CapacitorStorage.${KEPT}`, JSON.stringify([others])] as const,
  );
  await openBatch(page);
  await expect(page.getByText('Nenhum produto selecionado')).toBeVisible();
  await add(page, String(ean));
  await expect(page.getByText('1 item por resolver')).toBeVisible();
  await page.getByRole('radio', { name: 'SKU' }).click();
  await add(page, `00${listed}`);
  await expect(page.getByText('O produto já se encontra na lista.')).toBeVisible();
  await add(page, String(sku));
  await expect(page.getByText('2 itens por resolver')).toBeVisible();

  sandbox.mockResponse(INJECT, { status: 500, when: ({ body }) => body.sku === String(sku) });
  await press(page, 'Criar solicitação');
  await confirm(page);
  await expect(page.getByText('Algumas solicitações não foram enviadas.')).toBeVisible();
  await press(page, 'Criar solicitação');
  await press(page, 'Selecione itens');
  await expect(button(page, 'Criar solicitação')).toBeDisabled();
  await page.getByRole('checkbox').click();
  await press(page, 'Eliminar');
  await expect(page.getByText('Nenhum produto selecionado')).toBeVisible();
  const kept = await page.evaluate((key) => localStorage.getItem(key), `CapacitorStorage.${KEPT}`);
  expect(JSON.parse(kept ?? '')).toEqual([others]);
  await page.getByRole('radio', { name: 'SKU' }).click();
  await add(page, String(sku));
  await expect(page.getByRole('checkbox')).not.toBeChecked();
});

test('the user hears first of requests that were open already, then of those that failed and stay in the list', async ({
  page,
  sandbox,
}) => {
  const [double, failed] = [sandbox.product('plain'), sandbox.product('withoutEan')];
  await openBatch(page);
  await add(page, String(double.ean));
  await expect(page.getByText('1 item por resolver')).toBeVisible();
  await page.getByRole('radio', { name: 'SKU' }).click();
  await add(page, String(failed.sku));
  await expect(page.getByText('2 itens por resolver')).toBeVisible();

  const isAbout =
    ({ sku }: { sku: unknown }) =>
    ({ body }: { body: { sku?: string } }) =>
      body.sku === String(sku);
  sandbox.mockResponse(INJECT, { status: 409, when: isAbout(double) });
  sandbox.mockResponse(INJECT, { status: 500, when: isAbout(failed) });
  await press(page, 'Criar solicitação');
  await confirm(page);
  await expect(
    page.getByText('Produtos com solicitação em andamento foram descartados do envio'),
  ).toBeVisible();
  await expect(page.getByText('Algumas solicitações não foram enviadas.')).toBeVisible();
  await press(page, 'Criar solicitação');
  await expect(page.getByText('1 item por resolver')).toBeVisible();
});

test('a product joins the list of the store in which it was looked up, even if its record names no store', async ({
  page,
  sandbox,
}) => {
  sandbox.mockResponse('POST /v1/find/one', { transform: ({ storeCode, ...product }) => product });
  await openBatch(page);
  await add(page, String(sandbox.product('plain').ean));
  await expect(page.getByText('1 item por resolver')).toBeVisible();
});

test('a product that the device has no room for is not on the list', async ({ page, sandbox }) => {
  await openBatch(page);
  await page.evaluate(() => {
    Storage.prototype.setItem = () => {
      throw new DOMException('Full', 'QuotaExceededError');
    };
  });
  const { ean } = sandbox.product('plain');
  await add(page, String(ean));
  await expect(page.getByText('Não foi possível guardar o item neste aparelho.')).toBeVisible();
  await expect(page.getByText('Nenhum produto selecionado')).toBeVisible();
  await expect(page.getByPlaceholder('Digite o código...')).toHaveValue(String(ean));
});

test.describe('on a phone', () => {
  test.use({ platform: 'android' });

  test('a scanned product joins the list, even if the list on the device can’t be read', async ({
    page,
    phone,
    sandbox,
  }) => {
    await page.addInitScript(
      (key) => localStorage.setItem(key, '{"half'),
      `CapacitorStorage.${KEPT}`,
    );
    await openBatch(page);
    await press(page, 'Escanear código');
    await phone.scan(String(sandbox.product('plain').ean));
    await expect(page.getByText('Item adicionado com sucesso')).toBeVisible();
    await expect(page.getByText('1 item por resolver')).toBeVisible();
  });
});
