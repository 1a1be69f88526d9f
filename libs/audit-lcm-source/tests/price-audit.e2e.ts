import { expect, type Page, test } from '@sandbox/test';
import {
  clickButton,
  closed,
  confirm,
  INJECT,
  ours,
  steps,
} from '../../task-kind/tests/shelf-alert';

const wine = {
  ...ours,
  product: 'plain',
  price_types: [1, 3],
  price_pdv_current_old: 7.69,
  price_pdv_current_new: 8.49,
  price_pdv_club_old: 7,
  price_pdv_club_new: 7.5,
} as const;

async function openOurs(page: Page) {
  await page.getByRole('button', { name: 'Adega' }).click();
  await page.getByRole('button', { name: 'Vinho Tinto' }).click();
}

/** Restocking is needed, and the label is wrong. */
async function answer(page: Page) {
  await page.getByRole('group', { name: 'reabastecimento' }).getByText('Sim').click();
  await page.getByRole('group', { name: 'etiqueta' }).getByText('Não').click();
  await clickButton(page, 'Pronto, continuar');
  await confirm(page);
}

test('a wrong label is printed anew with the price that the audit is about', async ({
  page,
  sandbox,
  open,
}) => {
  sandbox.colleague.createTask('lcm', wine);
  await open('/audit/lcm/list/sections');
  await openOurs(page);
  await expect(page.getByText('Novo: R$ 8,49')).toBeVisible();
  await expect(page.getByText('Preço Clube')).toBeVisible();
  await answer(page);
  await expect(page.getByText('A auditoria foi tratada com sucesso')).toBeVisible();

  const [restocking, label] = sandbox.received(INJECT).map(({ body }) => body);
  expect(restocking).toMatchObject({ type: 'rg', origin: 'LCM', current_price: 8.49 });
  expect(label).toMatchObject({ type: 'ee', origin: 'LCM', old_price: 7.69, new_price: 8.49 });
  expect(closed(sandbox)).toMatchObject({
    create_new_rg_task: true,
    create_new_ee_task: true,
    is_label_wright: false,
    date_closed: expect.stringMatching(/Z$/),
  });
});

test('an audit stays open with its answers when the new label can’t be requested', async ({
  page,
  sandbox,
  open,
}) => {
  // The second kind of price has no row, but a section all the same.
  sandbox.colleague.createTask('lcm', { ...wine, price_types: [1, 4] });
  await open('/audit/lcm/list/sections');
  await openOurs(page);
  await expect(page.getByText('Ver menos')).toBeVisible();
  await expect(page.getByText('Preço Clube')).toBeHidden();
  const recover = sandbox.mockResponse('POST /v1/inject/ee', { status: 500 });
  await answer(page);
  await expect(page.getByText('alerta para emissão de etiqueta e encerrar')).toBeVisible();
  expect(steps(sandbox)).toBe('rg ee');
  recover();
  await clickButton(page, 'Pronto, continuar');
  await confirm(page);
  // The first try has created this task already.
  await expect(page.getByText('Já há um alerta de reabastecimento pendente')).toBeVisible();
  await expect(page.getByText('A auditoria foi tratada com sucesso')).toBeVisible();
});

test('without live updates, the new label still gets the audit’s latest price', async ({
  page,
  sandbox,
  open,
}) => {
  sandbox.socket.refuseConnections();
  const audit = sandbox.colleague.createTask('lcm', wine);
  await open('/audit/lcm/list/sections');
  await openOurs(page);
  await expect(page.getByText('Novo: R$ 8,49')).toBeVisible();
  sandbox.colleague.updateTask(audit, { price_pdv_current_new: 9.99 });
  await answer(page);
  await expect(page.getByText('A auditoria foi tratada com sucesso')).toBeVisible();
  expect(sandbox.received(INJECT)[1]?.body).toMatchObject({ type: 'ee', new_price: 9.99 });
  expect(closed(sandbox)).toMatchObject({ price_pdv_current_new: 9.99 });
});
