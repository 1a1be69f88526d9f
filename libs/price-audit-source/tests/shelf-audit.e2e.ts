import { expect, type Page, test } from '@sandbox/test';

const HOME = '/tools/price-audit';
const RECORD = 'POST /create';
const BREAD = '7899428000104';
const BANANA = '7899835000117';

const press = (page: Page, name: string) => page.getByRole('button', { name }).last().click();

async function readTag(page: Page, code: string) {
  await press(page, 'Auditar produto');
  await press(page, 'Escanear etiqueta');
  await typeTag(page, code);
}

async function typeTag(page: Page, code: string) {
  await page.getByPlaceholder('Digite o número da etiqueta').fill(code);
  await page.keyboard.press('Enter');
}

test('a shelf tag is compared with the tills, and what follows is marked on its item', async ({
  page,
  sandbox,
  open,
}) => {
  await open(HOME);
  await expect(page.getByText('5 itens')).toBeVisible();
  await readTag(page, `${BREAD}001299`);
  await expect(page.getByText('Preço regular')).toBeVisible();
  expect(sandbox.received(RECORD)[0]?.body).toMatchObject({
    EAN11: BREAD,
    OLD: '12.99',
    PRICE_DIVERGENCE: true,
  });

  await press(page, 'Reabastecer');
  await press(page, 'Criar tarefa');
  await press(page, 'Confirmar');
  await expect(page.getByText('Tarefa criada com sucesso.')).toBeVisible();
  await press(page, 'Tela anterior');
  await expect(page.getByText('6 itens')).toBeVisible();
  await expect(page.getByRole('listitem').first()).toContainText('Reabastecimento');

  await readTag(page, `${BREAD}001299`);
  await expect(page.getByText('Produto já auditado')).toBeVisible();
  expect(sandbox.received(RECORD)).toHaveLength(1);

  sandbox.on(RECORD, { status: 504, afterWork: true });
  await press(page, 'Repetir');
  await typeTag(page, `${BANANA}000639`);
  await expect(page.getByText('Preço regular')).toBeVisible();
  expect(sandbox.received(RECORD)).toHaveLength(2);
});

test('a list that could not be loaded is not shown as empty', async ({ page, sandbox, open }) => {
  const recover = sandbox.on('GET /svc/audited/find/*', { status: 500 });
  await open(HOME);
  await expect(page.getByText('Não foi possível carregar')).toBeVisible();
  recover();
  await press(page, 'Tentar novamente');
  await expect(page.getByText('5 itens')).toBeVisible();
});

test.describe('who has checked nothing yet', () => {
  test.use({ person: 'office' });

  test('begins with the choice of a scan', async ({ page, open }) => {
    await open(HOME);
    await expect(page.getByText('Selecione o tipo')).toBeVisible();
  });
});
