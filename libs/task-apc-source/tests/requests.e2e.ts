import { clickButton, expect, test } from '@sandbox/test';

test.use({ platform: 'android' });

const QUERY = 'POST /v1/fetch/tasks/query';

const own = { user: 'MARAUJO', user_name: 'Marina Araújo Lima', competitor_description: 'FEIRA' };

test('the user’s requests can be sorted, and a failed list isn’t shown as empty', async ({
  page,
  sandbox,
}) => {
  // The sandbox's own requests go to somebody else, so that the list has only those of this test.
  for (const task of sandbox.tasks({ type: 'apc' }))
    sandbox.colleague.updateTask(task, { user: 'X' });
  const heal = sandbox.mockResponse(QUERY, {
    status: 500,
    when: ({ body }) => body.query.type === 'apc',
  });
  await page.goto('/task-apc');
  await expect(page.getByText('Houve um erro ao localizar os alertas de preço')).toBeVisible();
  await expect(page.getByText('Você tem tudo em ordem')).toBeHidden();

  heal();
  const ago = (days: number) => new Date(Date.now() - days * 24 * 60 * 60_000);
  const names = ['arroz', 'Água', 'Zebra'];
  names.forEach((product_name, i) => {
    sandbox.colleague.createTask('apc', { ...own, product_name, created_at: ago(i + 1) });
  });
  // The list leaves out discarded requests, and those that are older than 10 days.
  sandbox.colleague.createTask('apc', { ...own, state: 'DISCARTED' });
  sandbox.colleague.createTask('apc', { ...own, created_at: ago(12) });
  await clickButton(page, 'Tentar novamente');
  const rows = page.getByRole('listitem');
  await expect(rows).toContainText(['arroz', 'Água', 'Zebra']);

  await page.getByRole('button', { name: 'Abrir filtros' }).click();
  const save = page.getByRole('button', { name: 'Guardar' });
  await expect(save).toBeDisabled();
  await page.getByRole('radio', { name: 'Alfabético A-Z' }).click();
  await save.click();
  // Capitals come before small letters, and accented letters last.
  await expect(rows).toContainText(['Zebra', 'arroz', 'Água']);

  await page.getByRole('tab', { name: 'Finalizado' }).click();
  await expect(page.getByText('Exibindo dados dos últimos 10 dias.')).toBeVisible();
  await expect(page.getByText('Nenhum alerta encontrado')).toBeVisible();
});

test('a request shows its photo and its outcome', async ({ page, sandbox }) => {
  const shown = { ...own, price_competitor: 0, stock: 0, unit: 'UN', comments: 'Na ponta.' };
  const answered = sandbox.colleague.createTask('apc', { ...shown, product_name: 'Vinho Tinto' });
  sandbox.colleague.answerRequest(answered, 'accept', 'Preço ajustado.');
  sandbox.colleague.createTask('apc', {
    ...shown,
    product_name: 'Vinho Branco',
    competitor_description: '',
    response_to_store: 'Ainda não.',
  });
  await page.goto('/task-apc');
  const unnamed = page.getByRole('listitem').filter({ hasText: 'Vinho Branco' });
  await expect(unnamed).toContainText('Preço do Concorrente');
  // The row has the line "Preço do Concorrente", but none that would name the competitor.
  await expect(unnamed).not.toContainText(/(?<!do )Concorrente/);
  await page.getByRole('button', { name: 'Vinho Branco' }).click();
  await expect(page.getByText(/^Marina Araújo - \d\d\/\d\d\/\d{4} \d\d:\d\d:\d\d$/)).toBeVisible();
  await expect(page.getByText('Preço da concorrência: R$ 0,00')).toBeVisible();
  await expect(page.getByText('Sem estoque')).toBeVisible();
  await expect(page.getByText('Revisado por')).toBeHidden();
  await expect(page.getByText('Ainda não.')).toBeHidden();

  await clickButton(page, 'Tela anterior');
  await page.getByRole('tab', { name: 'Finalizado' }).click();
  await expect(page.getByText('Os dados são dos últimos 10 dias.')).toBeVisible();
  await page.getByRole('button', { name: 'Vinho Tinto' }).click();
  await expect(page.getByText('Comercial e Pricing Murvanel - ')).toBeVisible();
  await expect(page.getByText('Preço ajustado.')).toBeVisible();
  // The first photo is the product's own, the last one is the user's proof of the price.
  await page.getByRole('button', { name: 'Ampliar foto' }).last().click();
  const proof = page.getByRole('img', { name: 'Foto ampliada' });
  await expect(proof).toHaveAttribute('src', /taskAPC/);
  await clickButton(page, 'Dispensar');

  sandbox.mockResponse('POST /v2/download', { status: 500 });
  await clickButton(page, 'Tela anterior');
  await page.getByRole('button', { name: 'Vinho Branco' }).click();
  await page.getByRole('button', { name: 'Ampliar foto' }).last().click();
  await expect(proof).not.toHaveAttribute('src', /taskAPC/);
});
