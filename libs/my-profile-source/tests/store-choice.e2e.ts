import { allowStorage, expect, type Page, test } from '@sandbox/test';

const STORES = 'GET /find/flagIdCrm';

async function openStoresOf(page: Page, banner: string) {
  await page.getByRole('button', { name: 'B031 ∙ Tambaú' }).click();
  await page.getByRole('button', { name: banner }).click();
}

test('the manager moves to another store', async ({ page, open, sandbox }) => {
  await open('/my-profile');
  await page.getByRole('button', { name: 'B031 ∙ Tambaú' }).click();
  await expect(page.getByRole('button', { name: 'Quenby', pressed: true })).toBeVisible();
  await page.getByRole('button', { name: 'Lavrento' }).click();
  await page.getByPlaceholder('Buscar').fill('o1');
  await page.getByRole('button', { name: 'O117' }).click();
  await expect(page.getByText('A loja escolhida é O117')).toBeVisible();
  await page.getByRole('button', { name: 'Sim, selecione esta loja' }).click();

  await expect(page.getByText('Loja selecionada com sucesso')).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Meu perfil' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'O117' })).toBeVisible();
  await expect
    .poll(() => sandbox.received('POST /v2/auth/permission').at(-1)?.body.selectedStore.id)
    .toBe('O117');
  await page.reload();
  await expect(page.getByRole('button', { name: 'O117' })).toBeVisible();
});

test('a user who came straight to the banners is led home, not out of the app', async ({
  page,
  open,
}) => {
  await open('/my-profile/store/flag');
  await page.getByRole('button', { name: 'Quenby' }).click();
  await page.getByRole('button', { name: 'B034' }).click();
  await page.getByRole('button', { name: 'Sim, selecione esta loja' }).click();
  await expect(page).toHaveURL('/');
  await expect(page.getByRole('button', { name: 'B034 ∙ Manaíra' })).toBeVisible();
});

test('a step forward shows the stores again, though the browser’s history doesn’t hold them', async ({
  page,
  open,
}) => {
  await open('/my-profile');
  await openStoresOf(page, 'Quenby');
  await expect(page.getByRole('button', { name: 'B034' })).toBeVisible();
  const state = await page.evaluate(() => JSON.stringify(history.state));
  expect(state).not.toContain('Manaíra');
  await page.goBack();
  await expect(page.getByRole('heading', { name: 'Selecione a bandeira' })).toBeVisible();
  await page.goForward();
  await expect(page.getByRole('button', { name: 'B034' })).toBeVisible();
});

test('a search finds stores by name and city, but not by street; an empty search shows all', async ({
  page,
  open,
}) => {
  await open('/my-profile');
  await openStoresOf(page, 'Quenby');
  await page.getByPlaceholder('Buscar').fill('João Pessoa');
  await expect(page.getByRole('button', { name: 'B900' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'B034' })).toBeHidden();
  await page.getByPlaceholder('Buscar').fill('manaira ');
  await page.getByPlaceholder('Buscar').press('Enter');
  await expect(page.getByPlaceholder('Buscar'), 'the keyboard makes room').not.toBeFocused();
  await expect(page.getByRole('button', { name: 'B034' })).toBeVisible();
  await page.getByPlaceholder('Buscar').fill('avenida');
  await expect(page.getByText('Loja não encontrada')).toBeVisible();
  await page.getByPlaceholder('Buscar').fill('');
  await expect(page.getByRole('button', { name: 'B034' })).toBeVisible();
});

test('a search from further down the list shows its results from the top', async ({
  page,
  open,
  sandbox,
}) => {
  sandbox.mockResponse(STORES, {
    transform: ([{ Loja }]) =>
      Array.from({ length: 300 }, (_, place) => ({ Loja: { ...Loja, id: `B${100 + place}` } })),
  });
  await open('/my-profile');
  await openStoresOf(page, 'Quenby');
  await page.getByRole('button', { name: 'B100' }).hover();
  await page.mouse.wheel(0, 9000);
  await expect(page.getByRole('button', { name: 'B100' })).toBeHidden();
  // By the time a user types, the list has stopped scrolling.
  await page.waitForTimeout(300);
  await page.getByPlaceholder('Buscar').fill('b3');
  await expect(page.getByRole('button', { name: 'B300' })).toBeInViewport();
});

test('a banner whose stores can’t be had leaves the user with the banners', async ({
  page,
  open,
  sandbox,
}) => {
  const banner = page.getByRole('button', { name: 'Lavrento' });
  await open('/my-profile');
  await page.getByRole('button', { name: 'B031 ∙ Tambaú' }).click();
  for (const [answer, told] of [
    [{ status: 500 }, 'Erro ao buscar lojas'],
    [{ body: '' }, 'Lojas não encontradas'],
  ] as const) {
    sandbox.mockResponse(STORES, { ...answer, times: 1 });
    await banner.click();
    await expect(page.getByText(told)).toBeVisible();
    await expect(page.getByRole('heading', { name: 'Selecione a bandeira' })).toBeVisible();
  }
  await banner.click();
  await expect(page.getByRole('button', { name: 'O117' })).toBeVisible();
  await page.reload();
  await expect(banner).toBeVisible();
});

test('a store that has no name yet is chosen by its number', async ({ page, open, sandbox }) => {
  sandbox.mockResponse(STORES, {
    transform: ([{ Loja }]) => [{ Loja: { ...Loja, id: 'B777', Nome: null } }],
  });
  await open('/my-profile');
  await openStoresOf(page, 'Quenby');
  await page.getByRole('button', { name: 'B777' }).click();
  await page.getByRole('button', { name: 'Sim, selecione esta loja' }).click();
  await expect(page.getByRole('button', { name: 'B777', exact: true })).toBeVisible();
});

test('a store that the phone cannot keep is reported, and can be confirmed again', async ({
  page,
  open,
}) => {
  await open('/my-profile');
  await openStoresOf(page, 'Quenby');
  await page.getByRole('button', { name: 'B034' }).click();
  await allowStorage(page, 'settings', false);
  const confirm = page.getByRole('button', { name: 'Sim, selecione esta loja' });
  await confirm.click();
  await expect(page.getByText('Não foi possível guardar a loja neste aparelho')).toBeVisible();
  await allowStorage(page, 'settings', true);
  await confirm.click();
  await expect(page.getByText('Loja selecionada com sucesso')).toBeVisible();
});

test.describe('on a phone', () => {
  test.use({ platform: 'android' });

  test('the back button leads one page back, and from the profile to the home', async ({
    page,
    open,
    phone,
  }) => {
    await open('/my-profile');
    await page.getByRole('button', { name: 'B031 ∙ Tambaú' }).click();
    await expect(page.getByRole('heading', { name: 'Selecione a bandeira' })).toBeVisible();
    await phone.emit('backButton');
    await expect(page.getByRole('heading', { name: 'Meu perfil' })).toBeVisible();
    await phone.emit('backButton');
    await expect(page).toHaveURL('/');
    expect(phone.analyticsEvents.filter((name) => name === 'ZADUVORIVU_OPEN')).toHaveLength(1);
    expect(phone.analyticsEvents).toContain('STORE_SELECTOR');
  });
});
