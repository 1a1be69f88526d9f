import { expect, type Page, test } from '@sandbox/test';

test.use({ platform: 'android', person: null });

const notice = (page: Page) =>
  page.getByText(
    'O app precisa de uma versão mais nova do navegador do Android. Atualize o Google Chrome e o Android System WebView na Play Store e abra o app de novo.',
  );

/** A web view from before version 105, which doesn't know `:has()`. */
async function growOld(page: Page) {
  await page.addInitScript(() => {
    const supports = CSS.supports.bind(CSS) as (...condition: string[]) => boolean;
    CSS.supports = (...condition: string[]) =>
      !/:has\(/.test(`${condition}`) && supports(...condition);
  });
  await page.route('/', async (route) => {
    const response = await route.fetch();
    const body = (await response.text()).replaceAll(':has(', ':unheard-of(');
    await route.fulfill({ response, body });
  });
}

test('an old web view says what helps, and starts nothing', async ({ page, open, phone }) => {
  await growOld(page);
  await open();
  await expect(notice(page)).toBeInViewport({ ratio: 1 });
  await expect(page.locator('#root')).toBeEmpty();
  expect(phone.events).toEqual([]);
});

test('a web view that can’t even read the scripts says so, too', async ({ page, open }) => {
  await growOld(page);
  await page.route('**/*.js', (route) => route.abort());
  await open();
  await expect(notice(page)).toBeInViewport({ ratio: 1 });
});

test('any other starts the app', async ({ page, open }) => {
  await open();
  await expect(page.getByRole('button', { name: 'Começar' })).toBeVisible();
  await expect(notice(page)).toBeHidden();
});
