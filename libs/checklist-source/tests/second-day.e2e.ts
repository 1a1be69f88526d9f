import { expect, sleepUntil, test } from '@sandbox/test';

test.use({ now: '2026-03-02T21:00:00-03:00' });

test.describe('for a user who answers checklists', () => {
  test.use({ person: 'checker' });

  test('an app that was left on over night offers the new day’s opening, at the new day’s hours', async ({
    page,
    open,
    sandbox,
  }) => {
    await open('/checklist');
    const opening = page.getByRole('button', { name: 'Abertura de Loja' });
    await expect(opening).toBeDisabled();
    sandbox.setStoreHours({ hojeInicio: '10:00' });
    await sleepUntil(page, sandbox.clock, '2026-03-03T11:00:00-03:00');
    await opening.click();
    await expect(page.getByText('8 de 15 tarefas')).toBeVisible();
    await expect(page).toHaveURL(/20260303/);
    await sleepUntil(page, sandbox.clock, '2026-03-04T11:00:00-03:00');
    await expect(page.getByText('O dia deste checklist terminou')).toBeVisible();
    await expect(page.getByText('Começar')).toBeHidden();
  });
});

test("the manager's review opens on the new day", async ({ page, open, sandbox }) => {
  await open();
  await page.getByRole('tab', { name: 'Gestão' }).click();
  const review = page.getByRole('button', { name: 'Revisão de Abertura e Fechamento de Loja' });
  await expect(review).toBeVisible();
  sandbox.clock.set('2026-03-03T07:00:00-03:00');
  await page.clock.setSystemTime('2026-03-03T07:00:00-03:00');
  await review.click();
  await expect(page.getByText('03/03/2026')).toBeVisible();
});
