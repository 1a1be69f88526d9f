import { expect, test } from '@sandbox/test';
import { button, ours } from './shelf-alert';

// Pages slide as they do for users. Most tests go without.
test.use({ contextOptions: { reducedMotion: 'no-preference' } });

test('a double tap leads one page on or back, not two', async ({ page, sandbox }) => {
  // With these rows, the next page has one in the place of the first tap.
  for (let count = 0; count < 6; count++) sandbox.colleague.createTask('apv', ours);
  await page.goto('/task/apv/list/sections');
  await page.getByRole('button', { name: 'Adega' }).dblclick({ delay: 60 });
  await expect(page.getByRole('heading', { name: 'ADEGA' })).toBeVisible();
  await button(page, 'Tela anterior').dblclick({ delay: 60 });
  await expect(page.getByRole('heading', { name: 'Alerta de Perda de Venda' })).toBeVisible();
});
