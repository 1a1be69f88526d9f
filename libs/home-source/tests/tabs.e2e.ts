import { expect, type Page, test } from '@sandbox/test';

const tab = (page: Page, name: string) => page.getByRole('tab', { name });
const marked = (page: Page) => page.getByRole('tab', { selected: true });

/** The carousel's code comes after the page. Its first step is to place the slides in its own way. */
const untilCarousel = (page: Page) =>
  expect(page.locator('.home-page-tabs-content > div')).toHaveAttribute('style', /translate3d/);

async function swipeLeft(page: Page) {
  await untilCarousel(page);
  const y = (page.viewportSize()?.height ?? 0) - 150;
  await page.mouse.move(330, y);
  await page.mouse.down();
  await page.mouse.move(60, y, { steps: 8 });
  await page.mouse.up();
}

test('a swipe moves to the next tab, and a restart opens the tab that was open last', async ({
  page,
  open,
}) => {
  await open();
  await expect(page.getByText('Progresso em suas tarefas')).toBeVisible();
  await expect(tab(page, 'Gestão')).toBeVisible();
  await swipeLeft(page);
  await expect(marked(page)).toHaveText('Ferramentas');
  await expect(page.getByText('Progresso em suas tarefas')).not.toBeInViewport();

  await page.reload();
  await expect(marked(page)).toHaveText('Ferramentas');
  await tab(page, 'Tarefas').click();
  await expect(page.getByText('Progresso em suas tarefas')).toBeInViewport();
  await page.reload();
  await expect(marked(page)).toHaveText('Tarefas');
});

test('the chosen tab is still in sight on the way back, though the carousel came while the home was covered', async ({
  page,
  open,
}) => {
  const listed = page.getByText(/ por resolver$/);
  await page.route('**/Carousel-*.js', async (route) => {
    await listed.waitFor();
    await route.continue();
  });
  await open();
  await tab(page, 'Gestão').click();
  const card = page.getByRole('button', { name: 'Ajuste de Estoque' });
  await card.click();
  await expect(listed).toBeVisible();
  await untilCarousel(page);
  await page.getByRole('button', { name: 'Tela anterior' }).click();
  await expect(card).toBeInViewport();
});

test('a swipe to the next tab leads to the top of the page', async ({ page, open }) => {
  await page.setViewportSize({ width: 360, height: 320 });
  await open();
  await expect(page.getByText(/tarefas pendentes/)).toBeVisible();
  await page.getByText('Central de Auditorias').scrollIntoViewIfNeeded();
  await expect(page.getByText('Olá, Marina')).not.toBeInViewport();
  await swipeLeft(page);
  await expect(page.getByText('Olá, Marina')).toBeInViewport();
});

test.describe("with the managers' tab kept from last time", () => {
  test.use({ settings: { ACTIVE_TAB: 'management' } });

  test('the first tab shows while the rights are still loading', async ({ page, open }) => {
    await open();
    await expect(tab(page, 'Gestão')).toBeVisible();
    await expect(marked(page)).toHaveText('Tarefas');
  });
});

test('a user who moves to a store where they manage nothing is led back to the first tab', async ({
  page,
  open,
  sandbox,
}) => {
  sandbox.mockResponse('POST /v2/auth/permission', {
    when: ({ body }) => body.selectedStore?.id === 'B060',
    body: { payload: { meta_data: { defaultStore: { id: 'B031' } } }, permissions: [] },
  });
  await open();
  await tab(page, 'Gestão').click();
  await page.getByRole('button', { name: 'B031' }).click();
  await page.getByRole('button', { name: 'Quenby' }).click();
  await page.getByRole('button', { name: 'B060' }).click();
  await page.getByRole('button', { name: 'Sim, selecione esta loja' }).click();
  await expect(page.getByRole('button', { name: 'B060 ∙ Boa Viagem', exact: true })).toBeVisible();
  await expect(tab(page, 'Gestão')).toBeHidden();
  await expect(marked(page)).toHaveText('Tarefas');
  await expect(page.getByText('Progresso em suas tarefas')).toBeInViewport();
});
