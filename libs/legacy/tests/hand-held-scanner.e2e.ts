import { button, expect, type Page, test } from '@sandbox/test';
import { findProductByTrait } from '../../../sandbox/group/products';

const EAN = String(findProductByTrait('suppliedByMaker').ean);

/** A hand-held device types what it has read, and a return. Return and space are also the keys that press a button. */
async function pullTrigger(page: Page, code: string) {
  await page.keyboard.type(code);
  await page.keyboard.press('Enter');
}

test.describe('a hand-held scanner reads a code while no field has the focus', () => {
  test('the scan doesn’t press the button that was tapped last, but keys can still press it', async ({
    page,
    open,
  }) => {
    const amount = page.getByRole('group', { name: /Quantidade/ }).getByRole('textbox');
    await open('/tools/order-store');
    await button(page, 'Escanear produto').tap();
    await page.getByPlaceholder(/EAN/).tap();
    await pullTrigger(page, EAN);
    await button(page, 'Aumentar').tap();
    // The space in this code would press the button, as the return does.
    await pullTrigger(page, '7 B');
    await pullTrigger(page, EAN);
    await expect(button(page, 'Aumentar')).toBeFocused();
    await expect(amount).toHaveValue('1');

    await page.keyboard.press('ArrowDown');
    await page.keyboard.press('Enter');
    await expect(amount).toHaveValue('2');
    await button(page, 'Diminuir').tap();
    await pullTrigger(page, EAN);
    await expect(amount).toHaveValue('1');
    // Two steps after "Diminuir" comes "Aumentar".
    for (const key of ['Tab', 'Tab', 'Space']) await page.keyboard.press(key);
    await expect(amount).toHaveValue('2');
  });

  test.describe('on a phone', () => {
    test.use({ platform: 'android' });

    test('the scan neither answers a dialog nor opens it again', async ({ page }) => {
      await page.goto('/gallery?so=feedback');
      const dialog = page.getByRole('dialog');
      await button(page, 'Pergunta').tap();
      await dialog.getByRole('button', { name: 'Finalizar' }).tap();
      await pullTrigger(page, '7 B');
      await expect(page.getByLabel('Respostas')).toHaveText('no,continue');
      await dialog.getByRole('button', { name: 'Dispensar' }).tap();
      await expect(button(page, 'Pergunta')).toBeFocused();
      await pullTrigger(page, '7 B');
      await expect(dialog).toBeHidden();
    });

    test('the scan doesn’t tap a card again, but after a click with a mouse the return key does', async ({
      page,
    }) => {
      await page.goto('/gallery?so=cards');
      const taps = page.getByLabel('Toques');
      await button(page, 'Padaria').tap();
      await pullTrigger(page, '7 B');
      await expect(taps).toHaveText('padaria');
      await button(page, 'Padaria').click();
      await page.keyboard.press('Enter');
      await expect(taps).toHaveText('padaria, padaria, padaria');
    });
  });

  test('the scan doesn’t change the choice in a list', async ({ page, open, sandbox }) => {
    // Only an invoice with a protocol leads to the form that has the list of area codes.
    sandbox.mockResponse('GET /Pc_nota_protocolo_recebimento', {
      transform: ([row]) => [{ ...row, id: 7 }],
    });
    await open('/receive-protocol');
    await button(page, 'Escanear').tap();
    await page.getByLabel('Número da nota').fill('88431');
    await page.getByLabel('Série').fill('1');
    await page.getByLabel('CPF/CNPJ fornecedor').fill('75255287000108');
    await button(page, 'Adicionar').tap();
    await page.getByRole('checkbox', { name: 'Todas' }).tap();
    await button(page, 'Enviar portal tributário').tap();
    const areaCode = page.getByLabel('DDD do celular');
    await areaCode.selectOption('83');
    await areaCode.focus();
    await pullTrigger(page, EAN);
    await expect(areaCode).toHaveValue('83');
  });
});
