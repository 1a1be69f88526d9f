import { allowStorage, expect, type Page, switchUser, test, waitForIdle } from '@sandbox/test';
import { findProductByTrait, type Trait } from '../../../sandbox/group/products';

const HOME = '/tools/order-store';
/** The key under which the phone keeps unsent orders. */
const KEPT = '@orderStore';
const CREATE = 'POST /v1/order-store/collection/create';

const press = (page: Page, name: string) => page.getByRole('button', { name }).last().click();

const amount = (page: Page) => page.getByRole('group', { name: /Quantidade/ }).getByRole('textbox');

/** Opens a product by its typed code, and orders some boxes of it. */
async function add(page: Page, trait: Trait, boxes: string) {
  await press(page, 'Escanear produto');
  await page.getByPlaceholder(/EAN/).fill(String(findProductByTrait(trait).ean));
  await page.keyboard.press('Enter');
  await amount(page).fill(boxes);
  await press(page, 'Continuar');
}

async function save(page: Page) {
  await press(page, 'Salvar Pré-Coleta');
  await press(page, 'Sim, salvar');
  await expect(page.getByText('Pré-coleta salva com sucesso')).toBeVisible();
}

/** Begins an order of two products, each by a supply route of its own. */
async function gather(page: Page) {
  await add(page, 'suppliedByMaker', '2');
  await expect(page.getByText('1 item', { exact: true })).toBeVisible();
  await add(page, 'suppliedSameDay', '3');
  await expect(page.getByText('2 itens', { exact: true })).toBeVisible();
}

test.beforeEach(({ open }) => open(HOME));

test('an order is gathered, kept on the phone and sent; only what failed is sent again', async ({
  page,
  sandbox,
}) => {
  await gather(page);
  // The phone is full, and can't keep the order.
  await allowStorage(page, KEPT, false);
  await press(page, 'Salvar Pré-Coleta');
  await press(page, 'Sim, salvar');
  await expect(page.getByText('Não foi possível salvar a pré-coleta')).toBeVisible();
  await allowStorage(page, KEPT, true);
  await press(page, 'Salvar Pré-Coleta');
  await press(page, 'Sim, salvar');
  await expect(page.getByText('Pré-coleta salva com sucesso')).toBeVisible();

  await page.goto(HOME);
  // The order by the first of the two supply routes gets no answer.
  sandbox.mockResponse(CREATE, { status: 504, times: 1 });
  await press(page, 'Enviar');
  // The phone is full again: it can't take the sent products off the kept order yet.
  await allowStorage(page, KEPT, false);
  await press(page, 'Sim, criar');
  await expect(page.getByText('Erro ao enviar 1 produto')).toHaveCount(1);
  await expect(page.getByText('confira antes de enviar')).toHaveCount(1);
  await expect(page.getByText('criada com sucesso')).toHaveCount(1);
  await press(page, 'Fechar');
  await press(page, 'Enviar');
  await expect(page.getByText('confira antes de enviar')).toBeVisible();
  await press(page, 'Sim, criar');
  await expect(page.getByText('criada com sucesso')).toHaveCount(1);
  await expect(page.getByText('não há espaço no aparelho')).toBeVisible();
  await allowStorage(page, KEPT, true);
  await press(page, 'Fechar');
  await expect(page.getByText('Tudo em ordem')).toBeVisible();
  const vias = sandbox.received(CREATE).map(({ body }) => body.items[0].type_collect);
  expect(vias).toEqual(['L', 'D', 'L']);
});

test('the user is told why the ERP refuses an order', async ({ page, sandbox }) => {
  const MESSAGE = 'Material 1000605 bloqueado para compra.';
  sandbox.mockResponse(CREATE, { body: { ET_RETURN: [{ MESSAGE }] } });
  await add(page, 'suppliedByMaker', '2');
  await expect(page.getByText('1 item', { exact: true })).toBeVisible();
  await save(page);
  await press(page, 'Enviar');
  await press(page, 'Sim, criar');
  await expect(page.getByText(MESSAGE)).toBeVisible();
});

test('a user who leaves an order is told what would be lost', async ({ page }) => {
  const leaving = page.getByRole('dialog');
  await add(page, 'suppliedByMaker', '2');
  await expect(page.getByText('1 item', { exact: true })).toBeVisible();
  await press(page, 'Tela anterior');
  await expect(leaving).toContainText('Ela ainda não foi salva e será perdida');
  await press(page, 'Cancelar');
  await save(page);
  await press(page, 'Ver detalhe');
  await press(page, 'Tela anterior');
  await expect(leaving).toContainText('Deseja sair mesmo assim?');
  await expect(leaving).not.toContainText('perdid');
  await press(page, 'Cancelar');
  await add(page, 'suppliedSameDay', '3');
  await expect(page.getByText('2 itens', { exact: true })).toBeVisible();
  await press(page, 'Tela anterior');
  await expect(leaving).toContainText('As alterações ainda não foram salvas');
});

test('an order is still there after its page has crashed', async ({ page }) => {
  await gather(page);
  // Whatever writes a number from now on crashes, such as the page of a product.
  await page.evaluate(() => {
    const get = () => {
      throw new Error('broken');
    };
    Object.defineProperty(Intl.NumberFormat.prototype, 'format', { get });
  });
  await page.getByText('2 FD').click();
  await expect(page.getByText('Esta tela parou de funcionar')).toBeVisible();
  await page.goto(HOME);
  await press(page, 'Ver detalhe');
  await expect(page.getByText('2 itens', { exact: true })).toBeVisible();
});

test.describe('on a Saturday evening', () => {
  test.use({ now: '2026-12-19T22:00:00-03:00' });

  test('an order that was not saved when the phone died is still there on Monday', async ({
    page,
  }) => {
    await gather(page);
    await page.goto('about:blank');
    await page.clock.fastForward('34:00:00');
    await page.goto(HOME);
    // The order was never saved. Its three days on the phone begin when it is found again.
    await expect(page.getByText('24/12/2026 08:00')).toBeVisible();
    await press(page, 'Ver detalhe');
    await expect(page.getByText('2 itens', { exact: true })).toBeVisible();
    await press(page, 'Tela anterior');
    await press(page, 'Sim, sair');
    await expect(page.getByText('Sugestão de Pedido Loja')).toBeVisible();
  });
});

test('a colleague’s changes to an order on the same phone aren’t undone by a user who had it open', async ({
  page,
  sandbox,
}) => {
  const handTo = async (person: 'manager' | 'checker') => {
    await switchUser(page, sandbox.world, person);
    await page.goto(HOME);
  };
  await add(page, 'suppliedByMaker', '2');
  await expect(page.getByText('1 item', { exact: true })).toBeVisible();
  await save(page);

  // The phone dies while the manager only looks at the order.
  await press(page, 'Ver detalhe');
  await expect(page.getByText('1 item', { exact: true })).toBeVisible();
  await handTo('checker');
  await press(page, 'Ver detalhe');
  await add(page, 'suppliedSameDay', '3');
  await expect(page.getByText('2 itens', { exact: true })).toBeVisible();
  await save(page);
  await handTo('manager');
  await press(page, 'Ver detalhe');
  await expect(page.getByText('2 itens', { exact: true })).toBeVisible();

  // The phone dies after the manager has changed the order.
  await page.getByText('3 FD').click();
  await amount(page).fill('4');
  await press(page, 'Confirmar');
  await expect(page.getByText('de 3 FD para 4 FD')).toBeVisible();
  await press(page, 'Sim, modificar');
  await expect(page.getByText('4 FD')).toBeVisible();
  await handTo('checker');
  await press(page, 'Enviar');
  await press(page, 'Sim, criar');
  await expect(page.getByText('criada com sucesso')).toHaveCount(2);
  await handTo('manager');
  await expect(page.getByText('Tudo em ordem')).toBeVisible();
});

test('an order whose sending was cut off by a restart is sent again only after a warning', async ({
  page,
  sandbox,
}) => {
  await gather(page);
  await press(page, 'Salvar Pré-Coleta');
  await press(page, 'Sim, salvar');
  sandbox.holdResponse(CREATE);
  await press(page, 'Enviar');
  await press(page, 'Sim, criar');
  await expect.poll(() => sandbox.received(CREATE).length).toBe(1);
  await page.goto(HOME);
  await press(page, 'Enviar');
  await expect(page.getByText('O ERP pode ter registrado a coleta')).toBeVisible();
});

test('a product that the store may not order is refused at the scanner', async ({ page }) => {
  await press(page, 'Escanear produto');
  await page.getByPlaceholder(/EAN/).fill(String(findProductByTrait('suppliedFromStock').ean));
  await page.keyboard.press('Enter');
  await expect(page.getByText('via de abastecimento correta')).toBeVisible();
  await expect(page.getByText(`EAN: ${findProductByTrait('suppliedFromStock').ean}`)).toBeVisible();
});

test('only a product that the ERP has no supply of is called unavailable', async ({
  page,
  sandbox,
}) => {
  await press(page, 'Escanear produto');
  for (const { body, answer } of [
    { body: {}, answer: 'Ocorreu um erro' },
    { body: { ET_REL_ZRIS: [] }, answer: 'Produto indisponível para o pedido loja' },
  ]) {
    sandbox.mockResponse('POST /material/supply/info', { body });
    await page.getByPlaceholder(/EAN/).fill(String(findProductByTrait('suppliedByMaker').ean));
    await page.keyboard.press('Enter');
    await expect(page.getByText(answer)).toBeVisible();
    await press(page, 'Repetir');
  }
});

test.describe('on an Android phone', () => {
  test.use({ platform: 'android' });

  test.beforeEach(async ({ page, phone }) => {
    await press(page, 'Escanear produto');
    await phone.scan(String(findProductByTrait('suppliedByMaker').ean));
    await amount(page).fill('2');
    await press(page, 'Continuar');
    await expect(page.getByText('1 item', { exact: true })).toBeVisible();
    await save(page);
  });

  test('an order that has reached nobody stays in the list, without a warning that the ERP may have it', async ({
    page,
    phone,
  }) => {
    phone.mockPlugin('CapacitorHttp.request', () => {
      throw new Error('Unable to resolve host "erp": No address associated with hostname');
    });
    await press(page, 'Enviar');
    await press(page, 'Sim, criar');
    await expect(page.getByText('Os produtos foram mantidos na pré-coleta')).toBeVisible();
    await expect(page.getByText('confira antes de enviar')).toBeHidden();
  });

  test('one tap places one order, though the line breaks before the answer', async ({
    page,
    sandbox,
  }) => {
    sandbox.mockResponse(CREATE, { failure: 'connection reset', isProcessed: true, times: 1 });
    await press(page, 'Enviar');
    await press(page, 'Sim, criar');
    await expect(page.getByRole('button', { name: 'Fechar' })).toBeVisible();
    expect(sandbox.received(CREATE)).toHaveLength(1);
    await expect(page.getByText('confira antes de enviar')).toBeVisible();

    // The web view itself sends a call twice when a line breaks that was used before: that is what `isOnceOnly` is for.
    await waitForIdle(page, sandbox);
    sandbox.mockResponse('POST /svc/any', { failure: 'connection reset', times: 1 });
    await page.evaluate(async () => {
      await (await fetch('/')).text();
      await fetch('/svc/any', { method: 'POST' });
    });
    expect(sandbox.received('POST /svc/any')).toHaveLength(2);
  });
});
