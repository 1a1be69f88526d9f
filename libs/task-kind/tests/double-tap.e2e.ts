import type { Locator } from '@playwright/test';
import { expect, test } from '@sandbox/test';
import { button, ours } from './shelf-alert';

// Pages slide as they do for users. Most tests go without.
test.use({ contextOptions: { reducedMotion: 'no-preference' }, guardsTaps: true });

/** Taps, and tells which button of the next page a second tap would press at once. */
const buttonBelow = (target: Locator) =>
  target.evaluate(async (element: HTMLElement) => {
    const { left, top, width, height } = element.getBoundingClientRect();
    element.click();
    const frame = () => new Promise(requestAnimationFrame);
    while (element.isConnected) await frame();
    await frame();
    const below = document.elementFromPoint(left + width / 2, top + height / 2);
    return below?.closest('button, [role=button]')?.outerHTML;
  });

test('a double tap leads one page on or back, not two', async ({ page, sandbox }) => {
  // With these rows, the next page has one in the place of the first tap.
  for (let count = 0; count < 6; count++) sandbox.colleague.createTask('apv', ours);
  await page.goto('/task/apv/list/sections');
  expect(await buttonBelow(page.getByRole('button', { name: 'Adega' }))).toBeUndefined();
  await expect(page.getByRole('heading', { name: 'ADEGA' })).toBeVisible();
  expect(await buttonBelow(button(page, 'Tela anterior'))).toBeUndefined();
  await expect(page.getByRole('heading', { name: 'Alerta de Perda de Venda' })).toBeVisible();
});
