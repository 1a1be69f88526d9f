import { expect, type Page, test } from '@sandbox/test';

test.use({ platform: 'android', person: null });

const notice = (page: Page) =>
  page.getByText(
    'O app precisa de uma versão mais nova do navegador do Android. Atualize o Google Chrome e o Android System WebView na Play Store e abra o app de novo.',
  );

/** Plays a web view from before version 105, which doesn't know `:has()`. */
async function playOldWebView(page: Page) {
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

test('in an old web view, a notice says what to update, and the app doesn’t start', async ({
  page,
  open,
  phone,
}) => {
  await playOldWebView(page);
  await open();
  await expect(notice(page)).toBeInViewport({ ratio: 1 });
  await expect(page.locator('#root')).toBeEmpty();
  expect(phone.analyticsEvents).toEqual([]);
});

test('the notice also appears if the web view can’t read the scripts', async ({ page, open }) => {
  await playOldWebView(page);
  await page.route('**/*.js', (route) => route.abort());
  await open();
  await expect(notice(page)).toBeInViewport({ ratio: 1 });
});

test('a newer web view starts the app', async ({ page, open }) => {
  await open();
  await expect(page.getByRole('button', { name: 'Começar' })).toBeVisible();
  await expect(notice(page)).toBeHidden();
});
