import { expect, type Page, test } from '@sandbox/test';
import { button, openSection, press, switchedOn, UPDATE, wine } from './screens';

const APPROVALS = '/task/aea/approval';
const MANAGER = { ...wine, origin: 'AEA', internal_status: 'TO_MANAGER_APPROVAL' };
const ADMIN = { ...MANAGER, internal_status: 'TO_STOCK_MANAGER_ADMIN' };

const boxes = (page: Page) => page.getByRole('checkbox', { checked: true });

test.describe('in a build that leaves the module off', () => {
  test.use({ person: 'wholesale' });

  test('the task center has no card for the adjustments, but their address opens them', async ({
    page,
    open,
  }) => {
    await open('/menu/task/center/taskcenter');
    await expect(page.getByText('Reabastecimento')).toBeVisible();
    await expect(page.getByText('Ajuste de Estoque Atacado')).toBeHidden();
    await open('/task/aea');
    await expect(page.getByText('Nenhum item por resolver')).toBeVisible();
    await expect(button(page, /^Estoque Atacado/)).toBeVisible();
    await open('/task/aea/list/sections');
    await expect(page.getByText('Você tem tudo em ordem')).toBeVisible();
  });
});

test.describe('with the module switched on', () => {
  test.use(switchedOn);

  test('tasks are grouped by origin and list, and those returned today have their own tab', async ({
    page,
    sandbox,
  }) => {
    const toCount = { ...wine, origin: 'AEA', internal_status: 'TO_STOCK_MANAGER' };
    const withoutList = { fk_stock_adjust_list: undefined, list_name: undefined };
    const returned = { type_action: 'RETURNED', type_user_action: 'STOCK_MANAGER_ADMIN' };
    sandbox.colleague.createTask('aea', { ...toCount, ...withoutList });
    sandbox.colleague.createTask('aea', toCount);
    sandbox.colleague.createTask('aea', {
      ...toCount,
      product_name: 'VINHO DEVOLVIDO',
      history: [{ ...returned, date_action: new Date().toISOString() }],
    });
    await page.goto('/menu/task/center/taskcenter');
    await press(page, /^Ajuste de Estoque Atacado/);
    await press(page, /^Estoque Atacado/);
    await press(page, /^Sem lista/);
    await press(page, 'Adega');
    await expect(page.getByRole('listitem')).toHaveCount(1);
    await press(page, 'Tela anterior');
    await page.getByRole('tab', { name: 'Devolvidos' }).click();
    await press(page, 'Lista de teste');
    await press(page, 'Adega');
    await expect(page.getByRole('listitem')).toContainText('Vinho Devolvido');
    await page.getByRole('tab', { name: 'Pendente' }).click();
    await expect(page.getByRole('listitem')).toContainText('Vinho Tinto');
  });

  test('only tasks of the same step can be chosen together', async ({ page, sandbox }) => {
    for (const task of [MANAGER, MANAGER, ADMIN]) sandbox.colleague.createTask('aea', task);
    await openSection(page, APPROVALS);
    await press(page, 'Selecione itens');
    await press(page, 'Selecionar tudo');
    await expect(boxes(page)).toHaveCount(2);
    await expect(button(page, 'Justificar')).toBeVisible();
    await page.getByRole('listitem').filter({ hasText: 'ADM' }).getByRole('checkbox').click();
    await expect(boxes(page)).toHaveCount(1);
    await press(page, 'Rejeitar');
    await expect(page.getByText('1 tarefa selecionada.')).toBeVisible();
  });

  test('“Selecionar tudo” chooses the tasks of both tabs', async ({ page, sandbox }) => {
    const returned = { type_action: 'RETURNED', type_user_action: 'STOCK_MANAGER_ADMIN' };
    const history = [{ ...returned, date_action: new Date().toISOString() }];
    for (const task of [ADMIN, { ...ADMIN, history }]) sandbox.colleague.createTask('aea', task);
    await openSection(page, APPROVALS);
    await press(page, 'Selecione itens');
    await press(page, 'Selecionar tudo');
    await page.getByRole('tab', { name: 'Devolvido' }).click();
    await expect(boxes(page)).toHaveCount(1);
    await press(page, 'Enviar Consinco');
    await expect(page.getByText('2 tarefas selecionadas.')).toBeVisible();
    await press(page, 'Confirmar');
    await expect(page.getByText('O ajuste de estoque foi enviado com sucesso.')).toBeVisible();
    expect(sandbox.received(UPDATE)).toHaveLength(2);
  });

  test('several tasks are decided on at once, except those on which a colleague was quicker', async ({
    page,
    sandbox,
  }) => {
    const [changed, moved, refused] = ['TINTO', 'BRANCO', 'ROSÉ'].map((name) =>
      sandbox.colleague.createTask('aea', { ...MANAGER, product_name: `VINHO ${name}` }),
    );
    if (!changed || !moved || !refused) throw new Error('No tasks');
    await openSection(page, APPROVALS);
    await press(page, 'Selecione itens');
    await press(page, 'Selecionar tudo');
    await press(page, 'Justificar');
    sandbox.colleague.updateTask(changed, { stock: 77 });
    sandbox.colleague.updateTask(moved, { internal_status: 'TO_STOCK_MANAGER_ADMIN' });
    await expect(page.getByText('Gestor Estoque ADM', { exact: true })).toBeVisible();
    sandbox.mockResponse(UPDATE, { status: 500, when: ({ body }) => body.hash === refused.hash });
    await page.getByRole('radio', { name: 'Troca de NF' }).click();
    await press(page, 'Confirmar');
    await expect(page.getByText('Alguns ajustes não foram justificados.')).toBeVisible();
    const sent = sandbox.received(UPDATE).map(({ body }) => body);
    expect(new Set(sent.map(({ hash }) => hash))).toEqual(new Set([changed.hash, refused.hash]));
    const record = sent.find(({ hash }) => hash === changed.hash);
    expect(record).toMatchObject({ stock: 77, internal_status: 'TO_STOCK_MANAGER_ADMIN' });
    expect(record.history.at(-1)).toMatchObject({
      type_user_action: 'MANAGER',
      type_action: 'JUSTIFIED',
      justification_action: 'Troca de NF',
    });
    await expect(button(page, 'Cancelar')).toBeVisible();
    await expect(boxes(page)).toHaveCount(0);
  });

  test('the filter offers brands and sectors, and leads back to the approvals', async ({
    page,
    sandbox,
  }) => {
    sandbox.colleague.createTask('aea', { ...MANAGER, brand: 'SERRA ALTA' });
    sandbox.colleague.createTask('aea', { ...MANAGER, brand: 'OUTRA' });
    await openSection(page, APPROVALS);
    await expect(page.getByRole('listitem')).toHaveCount(2);
    await press(page, 'Abrir filtros');
    await press(page, /^Marca/);
    await page.getByText('SERRA ALTA').click();
    // Closes the choice of brands, and then applies the filter.
    await button(page, /Aplicar|Guardar|Selecionar|Confirmar/)
      .last()
      .click();
    await press(page, /^Aplicar/);
    await expect(page.getByRole('listitem')).toHaveCount(1);
  });
});
