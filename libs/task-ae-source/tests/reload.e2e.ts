import { expect, test } from '@sandbox/test';
import { openManagement } from './open-management';
import { openTask, press, wine } from './screens';

test('after a reload in the middle of an approval, the user is led back to the approvals', async ({
  page,
  open,
  sandbox,
}) => {
  sandbox.colleague.createTask('ae', { ...wine, internal_status: 'TO_MANAGER_APPROVAL' });
  await open('/task/ae/approval/list/sections');
  await openTask(page);
  await page.reload();
  await openTask(page);
  await expect(page.getByText('Vinho Tinto')).toBeVisible();
});

test('after a reload, the management view finds its adjustments again', async ({
  page,
  sandbox,
}) => {
  await openManagement(page);
  const count = (await page.getByText(/por resolver$/).textContent()) ?? '';
  sandbox.mockResponse('POST /v1/fetch/tasks/query', {
    status: 500,
    times: 1,
    when: ({ body }) => body.query.type === 'ae',
  });
  await page.reload();
  await expect(page.getByText('Não foi possível carregar as tarefas')).toBeVisible();
  await press(page, 'Tentar novamente');
  await expect(page.getByText(count)).toBeVisible();
});
