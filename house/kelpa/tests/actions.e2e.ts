import { expect, type Page, test } from '@sandbox/test';

/** What was tapped so far, as the gallery lists it. */
const taps = (page: Page) => page.getByLabel('Toques');

test.beforeEach(({ page }) => page.goto('/gallery?so=actions'));

test('tabs mark the tapped one at once and follow the key they are given', async ({ page }) => {
  const strip = page.getByRole('tablist').first();
  const tab = (name: string) => strip.getByRole('tab', { name });
  await tab('Tarefas').click();
  await expect(tab('Tarefas')).toHaveAttribute('aria-selected', 'true');
  await page.getByRole('button', { name: 'Ir para Gestão' }).click();
  await expect(tab('Gestão')).toHaveAttribute('aria-selected', 'true');
  await expect(strip.getByRole('tab', { selected: true })).toHaveCount(1);
});

test('a strip scrolls to its marked tab, and reports a tap only when it marks another tab', async ({
  page,
}) => {
  const strip = page.getByRole('tablist').nth(1);
  await strip.scrollIntoViewIfNeeded();
  await expect(strip.getByRole('tab', { name: 'Frios' })).toBeInViewport({ ratio: 1 });
  await strip.getByRole('tab', { name: 'Frios' }).click();
  await expect(taps(page)).toHaveText('');
  await strip.getByRole('tab', { name: 'Fachada 0' }).click();
  await expect(taps(page)).toHaveText('categoria');
});

test('a strip marks no tab if none has the key that it was given', async ({ page }) => {
  const strip = page.getByRole('tablist').nth(2);
  await expect(strip.getByRole('tab', { selected: true })).toHaveCount(0);
});

test('a busy or disabled button takes no tap; a chip reports every tap', async ({ page }) => {
  for (const name of ['Enviar', 'Remover']) {
    for (const button of await page.getByRole('button', { name, disabled: true }).all()) {
      await button.click({ force: true });
    }
  }
  const chip = page.getByRole('tab', { name: 'Todas' });
  await chip.click();
  await chip.click();
  await expect(taps(page)).toHaveText('Todas, Todas');
});
