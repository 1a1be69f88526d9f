import { allowStorage, expect, type Page, switchUser, test } from '@sandbox/test';
import { findProductByTrait, type Trait } from '../../../sandbox/group/products';

const HOME = '/tools/qid';
const MOVED = 'POST /v1/goods-movements/moved';

const press = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).last().click();

/** A choice by its title. While options load, both names end in "Buscando destinos e depósitos...". */
const choice = (page: Page, title: string) => page.getByLabel(new RegExp(`^${title}`));

async function choose(page: Page, title: string, option: string) {
  await choice(page, title).click();
  await page.getByRole('radio', { name: option }).click();
  await press(page, 'Aplicar');
}

const quantities = (page: Page) => page.getByPlaceholder('Insira a quantidade');

/** Presses the button that opens the scanner, types the product's code there, and then its quantity. */
async function add(page: Page, button: string, trait: Trait, quantity: string) {
  const before = await quantities(page).count();
  await press(page, button);
  await page.getByPlaceholder(/EAN/).fill(String(findProductByTrait(trait).ean));
  await page.keyboard.press('Enter');
  await expect(quantities(page)).toHaveCount(before + 1);
  await expect(quantities(page).last()).toBeInViewport({ ratio: 1 });
  await quantities(page).last().pressSequentially(quantity);
}

/** Begins a movement with one product. */
async function begin(page: Page, trait: Trait = 'plain', quantity = '2') {
  await press(page, 'Nova movimentação');
  await choose(page, 'Destino', 'QUEBRA');
  await choose(page, 'Depósito', '0001 - Loja');
  await choose(page, 'Motivo', '02 - Avariado');
  await add(page, 'Incluir Produto', trait, quantity);
}

const changes = (page: Page) => page.getByText('Você fez alterações na movimentação');
const nothingListed = (page: Page) => page.getByText('Tudo em ordem');

test.beforeEach(({ open }) => open(HOME));

test('a movement is prepared, kept on the phone, changed and sent', async ({ page, sandbox }) => {
  // Pieces have no fraction: the digits after the comma are dropped.
  await begin(page, 'plain', '2,7');
  await add(page, 'Próximo produto', 'weighed', ',5');
  await expect(quantities(page).first()).toHaveValue('2');
  await expect(quantities(page).last()).toHaveValue('0,5');
  await allowStorage(page, '@qid', false);
  await press(page, 'Salvar e Enviar a ERP');
  await press(page, 'Salvar movimentação');
  await expect(page.getByText('Não foi possível salvar a movimentação')).toBeVisible();
  await allowStorage(page, '@qid', true);
  await press(page, 'Salvar e Enviar a ERP');
  await press(page, 'Salvar movimentação');
  await expect(page.getByText('Movimento salvo com sucesso')).toBeVisible();

  await page.goto(HOME);
  await press(page, 'Editar');
  await quantities(page).first().fill('3');
  await press(page, 'Atualizar e enviar a ERP');
  await press(page, 'Atualizar e enviar para o ERP');
  await expect(page.getByText('Movimentação enviada com sucesso')).toBeVisible();
  await expect(nothingListed(page)).toBeVisible();
  const [{ body } = { body: undefined }] = sandbox.received(MOVED);
  expect(body.params.IT_MAT_MOV).toMatchObject([
    { IV_DESTINO: 'QUEBRA', IV_DEPOSITO: '0001', IV_MOTIVO: '02', IV_QUANTIDADE: '3' },
    { IV_QUANTIDADE: '0.5' },
  ]);
});

test('a movement that the ERP refuses stays on the phone, and the user is told why', async ({
  page,
  sandbox,
}) => {
  await begin(page, 'unmovable');
  const send = async () => {
    await press(page, 'Salvar e Enviar a ERP');
    await press(page, 'Salvar e enviar para o ERP');
  };
  await send();
  await expect(page.getByText('bloqueado para movimentação')).toBeVisible();
  sandbox.mockResponse(MOVED, { status: 504, times: 1 });
  await send();
  await expect(page.getByText('confira antes de enviar outra vez')).toBeVisible();
  await expect(quantities(page)).toHaveValue('2');
  await send();
  await expect(page.getByText('bloqueado para movimentação')).toBeVisible();
  await press(page, 'Tela anterior');
  await expect(page).toHaveURL(HOME);
  await page.reload();
  await press(page, 'Enviar');
  await expect(page.getByText('confira antes de enviar outra vez')).toBeVisible();
  await press(page, 'Dispensar');
  await press(page, 'Excluir');
  await press(page, 'Sim, excluir');
  await expect(page.getByText('Movimento excluído com sucesso')).toBeVisible();
  await expect(nothingListed(page)).toBeVisible();
});

test('the user is asked before typed quantities are dropped', async ({ page }) => {
  await begin(page);
  for (const trait of ['weighed', 'suppliedByMaker', 'suppliedSameDay'] as const) {
    await add(page, 'Próximo produto', trait, '');
  }
  // After the first tap the next row is under the finger. The second tap must not remove it.
  await page.getByRole('button', { name: 'Excluir' }).nth(1).dblclick({ delay: 60 });
  await expect(quantities(page)).toHaveCount(3);
  await press(page, 'Tela anterior');
  await expect(changes(page)).toBeVisible();
  await expect(page.getByText('descarta todos os produtos')).toBeVisible();
  await press(page, 'Voltar sem atualizar');
  await expect(nothingListed(page)).toBeVisible();
});

test('a changed quantity that the user has given up is not sent later', async ({
  page,
  sandbox,
}) => {
  await begin(page);
  await press(page, 'Salvar e Enviar a ERP');
  await press(page, 'Salvar movimentação');
  await press(page, 'Editar');
  await quantities(page).fill('5');
  await press(page, 'Atualizar e enviar a ERP');
  await press(page, 'Dispensar');
  await press(page, 'Tela anterior');
  await expect(changes(page)).toBeVisible();
  await expect(page.getByText('descarta todos os produtos')).toBeHidden();
  await press(page, 'Voltar sem atualizar');
  await press(page, 'Enviar');
  await press(page, 'Sim, enviar');
  await expect(page.getByText('Movimentação enviada com sucesso')).toBeVisible();
  expect(sandbox.received(MOVED)[0]?.body.params.IT_MAT_MOV).toMatchObject([
    { IV_QUANTIDADE: '2' },
  ]);
});

test('a user who scans a product again is told that the quantities add up', async ({ page }) => {
  await begin(page, 'plain', '5');
  await add(page, 'Próximo produto', 'plain', '3');
  await expect(page.getByText('Já há 5 na lista')).toBeVisible();
});

test('products without a quantity stay in a saved movement', async ({ page }) => {
  await begin(page, 'plain', '');
  await add(page, 'Próximo produto', 'weighed', '');
  await add(page, 'Próximo produto', 'plain', '3');
  await press(page, 'Tela anterior');
  await press(page, 'Atualizar quantidade');
  await expect(page.getByText('Movimento salvo com sucesso')).toBeVisible();
  await press(page, 'Editar');
  // The product that was scanned twice has a single row now.
  await expect(quantities(page)).toHaveCount(2);
  await expect(quantities(page).first()).toHaveValue('3');
  await expect(quantities(page).last()).toHaveValue('');
  await press(page, 'Tela anterior');
  await press(page, 'Enviar');
  await expect(page.getByText('1 produto sem quantidade será descartado')).toBeVisible();
});

test('the user is warned after typing a quantity above the stock, and a sixth digit is refused', async ({
  page,
}) => {
  await begin(page, 'plain', '');
  const warning = page.getByText('Quantidade informada é maior do que o estoque!');
  await quantities(page).pressSequentially('98765432');
  await expect(warning).toBeVisible();
  await press(page, 'Continuar mesmo assim.');
  await expect(quantities(page)).toHaveValue('98765');
});

// The word after each key. A quantity has five digits at most.
for (const [deleted, words, left] of [
  ['surplus digits', ['12345', '123456', '1234567', '123456', '12345', '1234'], '1234'],
  ['digits of a thousand', ['1.299', '1.29', '1.2', '1.25'], '125'],
] as const) {
  test(`${deleted} can be deleted on a keyboard that holds a word back until it is complete`, async ({
    page,
  }) => {
    await begin(page, 'plain', '');
    await quantities(page).click();
    const keyboard = await page.context().newCDPSession(page);
    for (const text of words) {
      const caret = { selectionStart: text.length, selectionEnd: text.length };
      await keyboard.send('Input.imeSetComposition', { text, ...caret });
    }
    await expect(quantities(page)).toBeFocused();
    await keyboard.send('Input.insertText', { text: words.at(-1) ?? '' });
    await expect(quantities(page)).toHaveValue(left);
  });
}

test('a movement that was not saved when the phone died is still there', async ({ page }) => {
  await begin(page);
  await page.reload();
  await press(page, 'Editar');
  await expect(quantities(page)).toHaveValue('2');
  await press(page, 'Tela anterior');
  await expect(page.getByText('Marina Araújo')).toBeVisible();
});

test('a movement that a colleague has sent from the same phone does not come back', async ({
  page,
  sandbox,
}) => {
  await begin(page);
  await press(page, 'Salvar e Enviar a ERP');
  await press(page, 'Salvar movimentação');
  await press(page, 'Editar');
  await quantities(page).fill('3');
  await switchUser(page, sandbox.world, 'checker');
  await page.goto(HOME);
  await press(page, 'Enviar');
  await press(page, 'Sim, enviar');
  await expect(page.getByText('Movimentação enviada com sucesso')).toBeVisible();
  await switchUser(page, sandbox.world, 'manager');
  await page.goto(HOME);
  await expect(nothingListed(page)).toBeVisible();
});

test('a movement waits in its own store while another one is chosen', async ({ page, open }) => {
  async function move(store: RegExp) {
    await open('/my-profile/store/flag');
    await press(page, 'Quenby');
    await page.getByRole('button', { name: store }).click();
    await press(page, 'Sim, selecione esta loja');
    await expect(page).toHaveURL('/');
    await open(HOME);
  }
  await begin(page);
  await move(/^B034/);
  await expect(nothingListed(page)).toBeVisible();
  await move(/^B031/);
  await press(page, 'Editar');
  await expect(quantities(page)).toHaveValue('2');
});

test('a movement without any quantity is not sent', async ({ page, sandbox }) => {
  await begin(page, 'plain', '0');
  await press(page, 'Tela anterior');
  await press(page, 'Atualizar quantidade');
  await press(page, 'Enviar');
  await press(page, 'Sim, enviar');
  await expect(page.getByText('Nenhum produto da movimentação tem quantidade')).toBeVisible();
  expect(sandbox.received(MOVED)).toEqual([]);
});

/** What the phone remembers of the last movement. */
const lastWith = (motivo: string) => ({
  store: 'B031',
  destino: 'QUEBRA',
  deposito: '0001',
  motivo,
});

test.describe('the reason of the last movement', () => {
  test.use({ settings: { QID_LAST_CONFIG: lastWith('02') } });
  test('stays chosen when the list of reasons can’t be loaded', async ({ page, sandbox }) => {
    sandbox.mockResponse('POST /v1/goods-movements/reasons', { status: 500, times: 1 });
    await press(page, 'Nova movimentação');
    await expect(page.getByText('Erro ao buscar destinos e depósitos')).toBeVisible();
    await add(page, 'Incluir Produto', 'plain', '2');
    await expect(page.getByText('0001', { exact: true })).toBeVisible();
    await press(page, 'Salvar e Enviar a ERP');
    await press(page, 'Salvar e enviar para o ERP');
    await expect(page.getByText('Movimentação enviada com sucesso')).toBeVisible();
    const [{ body } = { body: undefined }] = sandbox.received(MOVED);
    expect(body.params.IT_MAT_MOV[0].IV_MOTIVO).toBe('02');
    await press(page, 'Nova movimentação');
    await expect(page.getByLabel('Motivo')).toContainText('Avariado');
  });
});

// A reason is chosen again if the destination still lists it, with or without its first zero. The last movement has no
// reason if the list of reasons couldn't be loaded.
for (const { motivo, isReady } of [
  { motivo: '02', isReady: true },
  { motivo: '2', isReady: true },
  { motivo: '99', isReady: false },
  { motivo: '', isReady: false },
]) {
  const last = lastWith(motivo);
  test.describe(() => {
    test.use({ settings: { QID_LAST_CONFIG: last } });
    const rule = isReady ? 'is chosen again' : 'has to be chosen anew';
    test(`the reason "${motivo}" of the last movement ${rule}`, async ({ page }) => {
      await press(page, 'Nova movimentação');
      await expect(choice(page, 'Destino')).toContainText('QUEBRA');
      await expect(page.getByLabel('Motivo')).toContainText(isReady ? 'Avariado' : 'Selecionar');
      await expect(page.getByRole('button', { name: 'Incluir Produto' })).toBeEnabled({
        enabled: isReady,
      });
    });
  });
}

test.describe('the deposit of the last movement', () => {
  test.use({ settings: { QID_LAST_CONFIG: { ...lastWith('02'), deposito: '0009' } } });
  test('has to be chosen anew if the list no longer has it', async ({ page, sandbox }) => {
    const goOn = page.getByRole('button', { name: 'Incluir Produto' });
    const listed = sandbox.holdResponse('POST /v1/goods-movements/destination');
    await press(page, 'Nova movimentação');
    await expect(page.getByLabel('Motivo')).toContainText('Avariado');
    await expect(goOn).toBeDisabled();
    listed.release();
    await expect(page.getByLabel(/^Depósito/)).toHaveText('Selecionar');
    await expect(goOn).toBeDisabled();
    await choose(page, 'Depósito', '0001 - Loja');
    await expect(goOn).toBeEnabled();
  });

  test('is used and shown when the list can’t be loaded', async ({ page, sandbox }) => {
    sandbox.mockResponse('POST /v1/goods-movements/destination', { status: 500 });
    await press(page, 'Nova movimentação');
    await expect(page.getByText('Não foi possível carregar')).toBeVisible();
    await expect(page.getByText('0009', { exact: true })).toBeVisible();
    await expect(page.getByRole('button', { name: 'Incluir Produto' })).toBeEnabled();
  });
});
