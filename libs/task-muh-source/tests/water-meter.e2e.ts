import { expect, type Page, sleepUntil, test } from '@sandbox/test';

const COMPLETE = 'POST /svc/tasks/v1/manage/complete';
const UPDATE = 'POST /svc/tasks/v1/manage/update';

const press = (page: Page, name: string) => page.getByRole('button', { name }).click();
const field = (page: Page) => page.getByPlaceholder('Digite os dígitos');

test('the user sends the daily reading, and confirms that the meter is another one than last time', async ({
  page,
  sandbox,
  open,
}) => {
  await open('/menu/task/center/taskcenter');
  await press(page, 'Medição de Uso Hídrico');
  await expect(page.getByRole('radio', { name: 'Digital' })).toBeChecked();
  await field(page).fill('18a4-9500');
  await expect(field(page)).toHaveValue('1849500');
  await field(page).fill('');
  await field(page).pressSequentially('184,950');
  await page.getByRole('radio', { name: 'Mecânico' }).click();
  await press(page, 'Cancelar');
  await expect(page.getByRole('radio', { name: 'Digital' })).toBeChecked();
  for (const _ of ['first choice', 'after a change of mind']) {
    await page.getByRole('radio', { name: 'Digital' }).click();
    await page.getByRole('radio', { name: 'Mecânico' }).click();
    await press(page, 'Confirmar');
  }
  // What was typed and confirmed is there again after a restart, and isn't asked about twice.
  await page.reload();
  await expect(field(page)).toHaveValue('184950');
  await press(page, 'Enviar');
  await expect(page.getByRole('dialog')).toContainText('0184950');
  sandbox.mockResponse(COMPLETE, { status: 500, times: 1 });
  await press(page, 'Sim, confirmar!');
  await expect(page.getByText('Não foi finalizar a tarefa')).toBeVisible();
  await press(page, 'Enviar');
  await press(page, 'Sim, confirmar!');
  await expect(page.getByText('A tarefa foi concluída com sucesso')).toBeVisible();
  expect(sandbox.received(COMPLETE)[1]?.body).toMatchObject({
    meter_reading: '0184950',
    meter_type: 'mechanical',
    meter_type_changed: true,
    meter_avg: 0,
    state: 'COMPLETED',
    user_closed: 'Marina Araújo',
    history: [{}, { type_action: 'COUNTED' }, { type_action: 'AUTO_APPROVED' }],
  });
});

test('a user who types before the last reading is loaded is still asked whether the meter is another one', async ({
  page,
  sandbox,
  open,
}) => {
  const held = sandbox.holdResponse(
    'POST /v1/fetch/tasks/query',
    ({ body }) => body.query.type === 'muh',
  );
  await open('/task/muh');
  await field(page).fill('184950');
  await page.getByRole('radio', { name: 'Mecânico' }).click();
  await held.arrived();
  await expect(page.getByRole('button', { name: 'Enviar' })).toBeDisabled();
  held.release();
  await expect(page.getByText('Divergência de Hidrômetro')).toBeVisible();
  await press(page, 'Cancelar');
  await press(page, 'Enviar');
  await press(page, 'Sim, confirmar!');
  await expect(page.getByText('A tarefa foi concluída com sucesso')).toBeVisible();
  expect(sandbox.received(COMPLETE)[0]?.body).toMatchObject({
    meter_type: 'digital',
    meter_type_changed: false,
  });
});

test('a manager sees the reading before approving it, and can’t decide on a task that a colleague has closed', async ({
  page,
  sandbox,
  open,
}) => {
  const [task] = sandbox.tasks({
    store: 'B031',
    type: 'muh',
    internal_status: 'TO_MANAGER_APPROVAL',
  });
  const other = sandbox.colleague.createTask('muh', {
    internal_status: 'TO_MANAGER_APPROVAL',
    meter_reading: '0777777',
  });
  await open('/task/muh/approval');
  const reading = page.getByLabel('Leitura informada');
  await expect(reading).toHaveValue('0777777');
  sandbox.colleague.closeTask(other);
  await press(page, 'Aprovar');
  await expect(page.getByRole('dialog')).toContainText('0777777');
  await press(page, 'Confirmar');
  await expect(page.getByText('Outra pessoa já tratou esta tarefa')).toBeVisible();
  await expect(reading).toHaveValue('0777777');
  expect(sandbox.received(COMPLETE)).toEqual([]);

  await open('/task/muh/approval');
  await expect(reading).toHaveValue(task?.meter_reading as string);
  await expect(page.getByLabel('Observações')).toHaveValue(/Vazamento/);
  await press(page, 'Solicitar Auditoria');
  await expect(page.getByRole('dialog')).toContainText(task?.meter_reading as string);
  await press(page, 'Confirmar');
  await expect(page.getByText('A tarefa foi reenviada para uma nova contagem')).toBeVisible();
  expect(sandbox.received(UPDATE)[0]?.body).toMatchObject({
    internal_status: 'PENDING',
    state: 'PENDING',
  });
});

test('a question about a reading ends when a colleague decides, and doesn’t come back with the next reading', async ({
  page,
  sandbox,
  open,
}) => {
  const [task] = sandbox.tasks({
    store: 'B031',
    type: 'muh',
    internal_status: 'TO_MANAGER_APPROVAL',
  });
  if (!task) throw new Error('The seed has no reading to approve');
  await open('/task/muh/approval');
  await press(page, 'Aprovar');
  await expect(page.getByRole('dialog')).toBeVisible();
  sandbox.colleague.closeTask(task);
  await expect(page.getByText('Você tem tudo em ordem')).toBeVisible();
  sandbox.colleague.createTask('muh', {
    internal_status: 'TO_MANAGER_APPROVAL',
    meter_reading: '0777777',
  });
  await expect(page.getByLabel('Leitura informada')).toHaveValue('0777777');
  await expect(page.getByRole('dialog')).toBeHidden();
});

test.describe('in a store with a mechanical meter', () => {
  test.use({ store: 'B034' });

  test('a meter that starts again at 0 doesn’t count as a use of a million litres', async ({
    page,
    open,
    sandbox,
  }) => {
    // Only this page asks for a single task.
    const slow = sandbox.holdResponse('POST /v1/fetch/tasks/query', ({ body }) => body.limit === 1);
    await open('/task/muh/avg');
    await expect(page.getByText('Buscando...')).toBeVisible();
    slow.release();
    await expect(page.getByText('Mecânico')).toBeVisible();
    await expect(page.getByText(/Média dos últimos 30 dias: 2\d$/)).toBeVisible();
    await expect(page.getByText('Realizada').first()).toBeVisible();
  });
});

test.describe('on the next morning', () => {
  test.use({ now: '2026-03-02T19:00:00-03:00' });

  test('the page that was left open takes the reading of the new day', async ({
    page,
    sandbox,
    open,
  }) => {
    const [yesterday] = sandbox.tasks({ type: 'muh', state: 'PENDING', store: 'B031' });
    if (!yesterday) throw new Error('The seed has no reading to take');
    await open('/task/muh');
    await field(page).fill('184950');
    await press(page, 'Enviar');
    await expect(page.getByRole('dialog')).toContainText('0184950');

    sandbox.socket.disconnectAll();
    sandbox.clock.set('2026-03-03T06:00:00-03:00');
    sandbox.colleague.closeTask(yesterday, { state: 'CANCELED' });
    const today = sandbox.colleague.createTask('muh');
    await sleepUntil(page, sandbox.clock, '2026-03-03T07:00:00-03:00');
    await expect(field(page)).toHaveValue('');
    await expect(page.getByRole('dialog')).toBeHidden();
    await field(page).fill('185210');
    await press(page, 'Enviar');
    await press(page, 'Sim, confirmar!');
    await expect(page.getByText('A tarefa foi concluída com sucesso')).toBeVisible();
    expect(sandbox.received(COMPLETE).at(-1)?.body).toMatchObject({
      hash: today.hash,
      meter_reading: '0185210',
    });
  });
});
