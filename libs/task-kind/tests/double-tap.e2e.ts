import { expect, test } from '@sandbox/test';
import { ours, press } from './shelf-alert';

test.use({ contextOptions: { reducedMotion: 'no-preference' } });

test('a double tap on a section opens the section, not a product in it', async ({
  page,
  sandbox,
}) => {
  for (let count = 0; count < 6; count++) sandbox.colleague.create('apv', ours);
  await page.goto('/task/apv/list/sections');
  // Both taps from within the page: on a busy machine the second would come too late for a double tap.
  await page.getByRole('button', { name: 'Adega' }).evaluate(async (section: HTMLElement) => {
    const { left, top } = section.getBoundingClientRect();
    section.click();
    await new Promise(requestAnimationFrame);
    document
      .elementFromPoint(left + 100, top + 40)
      ?.dispatchEvent(new MouseEvent('click', { bubbles: true }));
  });
  await expect(page.getByRole('heading', { name: 'ADEGA' })).toBeVisible();
  await press(page, 'Tela anterior');
  await expect(page.getByRole('heading', { name: 'Alerta de Perda de Venda' })).toBeVisible();
});
