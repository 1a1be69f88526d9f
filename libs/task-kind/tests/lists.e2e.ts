import { expect, type Page, test } from '@sandbox/test';
import { button, clickButton, openOurs, ours } from './shelf-alert';

async function chooseBrand(page: Page, brand: string): Promise<void> {
  await clickButton(page, 'Abrir filtros');
  await page.getByRole('button', { name: 'Marca' }).click();
  await page.getByRole('checkbox', { name: brand }).click();
  await clickButton(page, 'Guardar');
  await clickButton(page, 'Aplicar Filtros');
}

test('a filter that hides all tasks is gone when the user comes back to the kind', async ({
  page,
  sandbox,
}) => {
  for (const brand of ['ALFA', 'BETA']) sandbox.colleague.createTask('apv', { ...ours, brand });
  await page.goto('/menu/task/center/taskcenter');
  await page.getByRole('button', { name: 'Alerta Perda de Venda' }).click();
  await page.getByRole('button', { name: 'Adega' }).click();
  await expect(page.getByText('2 itens por resolver', { exact: true })).toBeVisible();
  await chooseBrand(page, 'ALFA');
  await expect(page.getByText('1 item por resolver')).toBeVisible();

  const [alfa] = sandbox.tasks({ store: 'B031', brand: 'ALFA' });
  if (alfa) sandbox.colleague.closeTask(alfa);
  await expect(page.getByText('Você tem tudo em ordem')).toBeVisible();
  await clickButton(page, 'Tela anterior');
  await expect(page.getByText('Nenhum item por resolver')).toBeVisible();
  await clickButton(page, 'Tela anterior');
  await page.getByRole('button', { name: 'Alerta Perda de Venda' }).click();
  await expect(page.getByRole('button', { name: 'Adega' })).toHaveText('Adega1');
});

test('a brand whose last task is done can still be seen in the filter, and taken out of it', async ({
  page,
  sandbox,
}) => {
  const [alfa] = ['ALFA', 'BETA'].map((brand) =>
    sandbox.colleague.createTask('apv', { ...ours, brand }),
  );
  await page.goto('/task/apv/list/sections');
  await page.getByRole('button', { name: 'Adega' }).click();
  await chooseBrand(page, 'ALFA');
  await expect(page.getByText('1 item por resolver')).toBeVisible();
  if (alfa) sandbox.colleague.closeTask(alfa);
  await expect(page.getByText('Você tem tudo em ordem')).toBeVisible();
  await clickButton(page, 'Abrir filtros');
  await expect(page.getByRole('button', { name: 'Marca' })).toContainText('ALFA');
  await clickButton(page, 'Limpar');
  await expect(page.getByText('1 item por resolver')).toBeVisible();
});

test('after a reload in the middle of a task, the user is led back to the sections and finds it again', async ({
  page,
  sandbox,
}) => {
  sandbox.colleague.createTask('apv', ours);
  await openOurs(page, 'Alerta Perda de Venda');
  await clickButton(page, 'Não');
  await page.reload();
  await page.getByRole('button', { name: 'Adega' }).click();
  await page.getByRole('button', { name: 'Vinho Tinto' }).click();
  await expect(button(page, 'Finalizar')).toBeDisabled();
});

test('no list says that all is done while its tasks are still to come', async ({
  page,
  sandbox,
}) => {
  const tasks = sandbox.holdResponse('POST /v1/fetch/tasks/query');
  await page.goto('/task/rg/list/sections');
  await tasks.arrived();
  await expect(page.getByRole('main')).toHaveAttribute('aria-busy', 'true');
  await expect(page.getByText('Você tem tudo em ordem')).toBeHidden();
  tasks.release();
  await expect(page.getByText(/^\d+ itens por resolver$/)).toBeVisible();
});
