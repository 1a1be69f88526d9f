import {
  expect,
  isUncovered,
  type Page,
  PHONES_WITH_KEYBOARD,
  showKeyboard,
  test,
} from '@sandbox/test';

test.use({ platform: 'android', person: null });

const notice = (page: Page) =>
  page.getByText(
    'O app precisa de uma versão mais nova do navegador do Android. Atualize o Google Chrome e o Android System WebView na Play Store e abra o app de novo.',
  );

/** Plays a web view whose style sheets leave this out. The app can still read their text. */
async function playWebViewWithout(page: Page, feature: ':has(' | 'aspect-ratio') {
  await page.addInitScript((feature) => {
    const supports = CSS.supports.bind(CSS) as (...condition: string[]) => boolean;
    CSS.supports = (...condition: string[]) =>
      !`${condition}`.includes(feature) && supports(...condition);
  }, feature);
  await page.route(/(\/|\.css)$/, async (route) => {
    if (route.request().resourceType() === 'fetch') return route.continue();
    const response = await route.fetch();
    const unknown = feature.replace(/[\w-]+/, 'unheard-of');
    // Nor do they know layers.
    const body = (await response.text())
      .replaceAll(feature, unknown)
      .replaceAll('@layer', '@unheard-of');
    await route.fulfill({ response, body });
  });
}

test('in a web view that is too old, a notice says what to update, and the app doesn’t start', async ({
  page,
  open,
  phone,
}) => {
  await playWebViewWithout(page, 'aspect-ratio');
  await open();
  await expect(notice(page)).toBeInViewport({ ratio: 1 });
  await expect(page.locator('#root')).toBeEmpty();
  expect(phone.analyticsEvents).toEqual([]);
});

test('the notice also appears if the web view can’t read the scripts', async ({ page, open }) => {
  await playWebViewWithout(page, 'aspect-ratio');
  await page.route('**/*.js', (route) => route.abort());
  await open();
  await expect(notice(page)).toBeInViewport({ ratio: 1 });
});

test('a newer web view starts the app, and loads nothing for older ones', async ({
  page,
  open,
}) => {
  const files: string[] = [];
  page.on('request', (request) => files.push(request.url()));
  await open();
  await expect(page.getByRole('button', { name: 'Começar' })).toBeVisible();
  await expect(notice(page)).toBeHidden();
  expect(files.join()).not.toContain('older-web-views');
});

test.describe('in a web view from before version 105', () => {
  test.use({ person: 'manager' });

  test('the app brings along what is missing', async ({ page, open }) => {
    await playWebViewWithout(page, ':has(');
    await page.addInitScript(() => {
      for (const [owner, name] of [
        [Array.prototype, 'at'],
        [Object, 'hasOwn'],
      ] as const)
        Reflect.deleteProperty(owner, name);
    });
    await open();
    await expect(page.getByText('Central de Tarefas')).toBeVisible();
    // The page's end can be pulled out from under the floating button.
    const scroller = page.locator('[class*=scroller]');
    await expect(scroller).toHaveCSS('scroll-padding-bottom', '96px');
    // A page that another one covers is hidden.
    await page.getByText('Central de Tarefas').click();
    await expect(page.getByText('Olá, ')).toBeHidden();
  });

  test('a rule that is brought along doesn’t overrule those below it', async ({ page, open }) => {
    const { keyboard, ...size } = PHONES_WITH_KEYBOARD['a small phone'];
    await page.setViewportSize(size);
    await playWebViewWithout(page, ':has(');
    await open('/receiving-merchandise');
    // With the keyboard up no header stays, for which the field would have to keep room.
    const field = page.getByPlaceholder('Número da nota fiscal');
    await field.click();
    await showKeyboard(page, keyboard);
    await expect.poll(() => isUncovered(field)).toBe(true);
  });
});
