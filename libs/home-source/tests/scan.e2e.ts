import { expect, test } from '@sandbox/test';

test.describe('on a phone', () => {
  test.use({ platform: 'android' });

  test('a scan shows the product with the price at the tills, and the back button leads home', async ({
    page,
    open,
    phone,
    sandbox,
  }) => {
    const { ean, name } = sandbox.product('tillPriceDiffers');
    await open();
    await page.getByRole('button', { name: 'Escanear código' }).click();
    await phone.scan(String(ean));
    await expect(page.getByText(name)).toBeVisible();
    await expect(page.getByText('O preço ERP é diferente do preço PDV.')).toBeVisible();
    await phone.emit('backButton');
    await expect(page.getByText('Progresso em suas tarefas')).toBeVisible();
  });

  test('the notice that the phone is offline doesn’t cover the camera page', async ({
    page,
    open,
    phone,
  }) => {
    phone.mockPlugin('Network.getStatus', { connected: false, connectionType: 'none' });
    await open();
    const notice = page.getByText('Você não está conectado a internet');
    await expect(notice).toBeVisible();
    await page.getByRole('button', { name: 'Escanear código' }).click();
    const title = page.getByRole('heading', { name: 'Posicione o código' });
    await expect(title).toBeVisible();
    const [above, below] = [await notice.boundingBox(), await title.boundingBox()];
    expect(below?.y).toBeGreaterThanOrEqual((above?.y ?? 0) + (above?.height ?? 0));
  });
});

test('in a browser the code is typed', async ({ page, open, sandbox }) => {
  const { sku, name } = sandbox.product('plain');
  await open();
  await page.getByRole('button', { name: 'Escanear código' }).click();
  await page.getByPlaceholder('Digite o código SKU').fill(String(sku));
  await page.getByRole('button', { name: 'Buscar' }).click();
  await expect(page.getByText(name)).toBeVisible();
});

test('the notice after a change of store doesn’t cover the scan button', async ({ page, open }) => {
  await open();
  await page.getByRole('button', { name: 'B031 ∙ Tambaú' }).click();
  await page.getByRole('button', { name: 'Quenby' }).click();
  await page.getByRole('button', { name: 'B034' }).click();
  await page.getByRole('button', { name: 'Sim, selecione esta loja' }).click();
  await expect(page.getByText('Loja selecionada com sucesso')).toBeVisible();
  await page.getByRole('button', { name: 'Escanear código' }).click({ timeout: 3000 });
  await expect(page.getByPlaceholder('Digite o código SKU')).toBeVisible();
});

test.describe('without a store', () => {
  test.use({ person: 'newcomer' });

  test('the home has no scan button, and the tools ask for a store', async ({ page, open }) => {
    await open();
    await page.getByRole('tab', { name: 'Ferramentas' }).click();
    await page.getByRole('button', { name: 'Consulta de produto' }).click();
    await expect(page.getByText('É preciso selecionar uma loja!')).toBeVisible();
    await expect(page.getByRole('button', { name: 'Escanear código' })).toBeHidden();
  });
});
