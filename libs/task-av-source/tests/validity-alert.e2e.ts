import { expect, type Page, test } from '@sandbox/test';
import {
  button,
  COMPLETE,
  clickButton,
  closed,
  confirm,
  FIND_PRODUCT,
  openOurs,
  ours,
} from '../../task-kind/tests/shelf-alert';

const INSERT = 'POST /v1/validity-brigade/brigade/insert';
const LOOK_UP = 'POST /v1/validity-brigade/brigade/validate';
const TITLE = 'Alerta de Validade';
const COUNT = 'Incluir em uma nova brigada e finalizar';

// Ten at night in the store: in UTC the next day has begun.
test.use({ now: '2026-03-11T01:00:00Z' });

const reason = (page: Page) => page.getByRole('textbox', { name: 'Escreva o motivo' });
const finish = (page: Page) => confirm(page, 'Criar brigada e finalizar');

async function count(page: Page, quantity: string) {
  await clickButton(page, 'Sim');
  await clickButton(page, COUNT);
  await page.getByRole('dialog').getByRole('textbox').fill(quantity);
  await finish(page);
}

/** Two ways on after the alert could not be closed: the app is started again, or the alert is left and opened again. */
const WAYS_ON = {
  async restart(page: Page) {
    await openOurs(page, TITLE);
    await clickButton(page, 'Finalizar');
    await confirm(page);
  },
  async 'come back'(page: Page) {
    await page.getByRole('dialog').getByRole('button', { name: 'Dispensar' }).click();
    await clickButton(page, 'Tela anterior');
    await page.getByRole('button', { name: 'Vinho Tinto' }).click();
    await clickButton(page, 'Sim');
    await clickButton(page, COUNT);
    await expect(page.getByRole('dialog')).toContainText('A brigada já foi criada.');
    await finish(page);
  },
};

for (const [timezoneId, closedAt, wayOn] of [
  ['America/Sao_Paulo', /^2026-03-10T22:0\d:\d\d-03:00$/, 'restart'],
  ['America/Rio_Branco', /^2026-03-10T20:0\d:\d\d-05:00$/, 'come back'],
] as const) {
  test.describe(() => {
    test.use({ timezoneId, platform: 'android' });
    test(`the ERP gets the count only once, even if the alert can’t be closed at first, in ${timezoneId}`, async ({
      page,
      sandbox,
      phone,
    }) => {
      const date_validity = '2026-03-11T00:00:00.000Z';
      const { ean } = sandbox.colleague.createTask('av', {
        ...ours,
        product: 'plain',
        date_validity,
      });
      sandbox.mockResponse(INSERT, { body: {}, times: 1 });
      sandbox.mockResponse(COMPLETE, { status: 500, times: 1 });
      await openOurs(page, TITLE);
      await count(page, '4');
      await expect(page.getByText('Não foi possível tratar o alerta.')).toBeVisible();
      expect(sandbox.received(INSERT)[0]?.body.params).toMatchObject({
        // The day of the count, in UTC.
        I_DATA: '20260311',
        I_EAN11: ean,
        I_LOCAL: 'S',
        I_LOJA: 'B031',
        I_QUANTIDADE: '4',
        I_USUARIO: 'MARAUJO',
        I_VALIDADE: '20260311',
      });

      await WAYS_ON[wayOn](page);
      await expect(
        page.getByText('O alerta foi tratado com sucesso. Dados armazenados com sucesso'),
      ).toBeVisible();
      expect(sandbox.received(INSERT)).toHaveLength(1);
      expect(closed(sandbox)).toMatchObject({
        brigade_created: true,
        product_was_gondola: true,
        validity_expired: false,
        date_closed: expect.stringMatching(closedAt),
      });
      expect(phone.analyticsEvents).toContain('VALIDITY_BRIGADE_CREATED');
    });
  });
}

test('if the ERP’s answer to a count is lost, the count is not sent again', async ({
  page,
  sandbox,
}) => {
  sandbox.colleague.createTask('av', {
    ...ours,
    product: 'plain',
    date_validity: '2026-04-20T00:00:00.000Z',
  });
  const listed = {
    DATA: '20260310',
    HORA: '220000',
    LOJA: 'B031',
    QUANTIDADE: '4.000',
    VALIDADE: '20260420',
    DESCMERCA: 'VINHO TINTO',
  };
  // The answer to the count gets lost, but the ERP's list has the count.
  sandbox.mockResponse(INSERT, { status: 504, times: 1 });
  sandbox.mockResponse(LOOK_UP, { body: { E_CODSAP: '1', ET_LISTA: [listed] } });
  await openOurs(page, TITLE);
  await count(page, '4');
  await expect(page.getByText('O alerta foi tratado com sucesso.')).toBeVisible();
  expect(sandbox.received(INSERT)).toHaveLength(1);
});

test('units can be counted only once the product is loaded, since the ERP needs its data', async ({
  page,
  sandbox,
}) => {
  const date_validity = '2026-04-20T00:00:00.000Z';
  sandbox.colleague.createTask('av', { ...ours, product: 'plain', date_validity });
  const product = sandbox.holdResponse(FIND_PRODUCT);
  await openOurs(page, TITLE);
  await clickButton(page, 'Sim');
  await expect(button(page, 'Finalizar')).toBeEnabled();
  await expect(page.locator('footer [aria-busy]')).toHaveCount(1);
  product.release();
  await clickButton(page, COUNT);
  await page.getByRole('dialog').getByRole('textbox').fill('4');
  await finish(page);
  await expect(page.getByText('O alerta foi tratado com sucesso.')).toBeVisible();
  expect(sandbox.received(INSERT)).toHaveLength(1);
});

test('no count is sent to the ERP for an alert that a colleague has closed', async ({
  page,
  sandbox,
}) => {
  const date_validity = '2026-04-20T00:00:00.000Z';
  const task = sandbox.colleague.createTask('av', { ...ours, product: 'plain', date_validity });
  await openOurs(page, TITLE);
  sandbox.colleague.closeTask(task);
  await count(page, '4');
  await expect(page.getByText('Outra pessoa já tratou esta tarefa.')).toBeVisible();
  expect(sandbox.received(INSERT)).toEqual([]);
});

test('the alert stays open when the product couldn’t be loaded, and when the ERP refuses the count', async ({
  page,
  sandbox,
}) => {
  sandbox.colleague.createTask('av', {
    ...ours,
    product: 'plain',
    date_validity: '2026-04-20T00:00:00.000Z',
  });
  sandbox.mockResponse(INSERT, { status: 500, times: 1 });
  let isDown = true;
  sandbox.mockResponse(FIND_PRODUCT, { status: 500, when: () => isDown });
  await openOurs(page, TITLE);
  // Without the product's data, no count is sent.
  await count(page, '4');
  await expect(page.getByText('Erro ao criar a brigada de validade.')).toBeVisible();
  await page.getByRole('dialog').getByRole('button', { name: 'Dispensar' }).click();
  isDown = false;
  await clickButton(page, 'Tentar novamente');
  await expect(button(page, 'Tentar novamente')).toBeHidden();
  await clickButton(page, COUNT);
  // The count is sent now, and the ERP refuses it.
  await finish(page);
  await expect(page.getByText('Erro ao criar a brigada de validade.')).toBeVisible();
  expect(sandbox.received(COMPLETE)).toHaveLength(0);
  await finish(page);
  await expect(page.getByText('Nenhum item por resolver')).toBeVisible();
  expect(sandbox.received(INSERT)).toHaveLength(2);
});

test.describe('in a store without SAP', () => {
  test.use({ store: 'B100' });

  test('the alert for an expired product that stays on the shelf is closed with a reason', async ({
    page,
    sandbox,
  }) => {
    sandbox.colleague.createTask('av', {
      ...ours,
      store: 'B100',
      date_validity: '2026-03-10T00:00:00.000Z',
    });
    await openOurs(page, TITLE);
    await expect(page.getByText('Produto com data de validade expirada.')).toBeVisible();
    await expect(page.getByText('Qtd brigada')).toBeHidden();
    await clickButton(page, 'Não');
    await expect(button(page, 'Finalizar')).toBeDisabled();
    await reason(page).fill('Falta a chave');
    await clickButton(page, 'Finalizar');
    await confirm(page);
    await expect(page.getByText('Nenhum item por resolver')).toBeVisible();
    expect(closed(sandbox)).toMatchObject({
      product_was_gondola: true,
      reason: 'Outro motivo',
      justification: 'Falta a chave',
      validity_expired: true,
      brigade_created: false,
    });
  });
});
