import { expect, type Page, showKeyboard, smallestFontSize, test } from '@sandbox/test';
import { button, clickButton, FIND_PRODUCT, openOurs, ours } from './shelf-alert';

const SMALL = { width: 360, height: 640 };
const wine = { ...ours, product: 'soldOut', unit: 'UN' } as const;
const longName = { product_name: 'VINHO TINTO RESERVA CABERNET SAUVIGNON 750ML' };

/** Expects the whole button to be in sight, above the footer. */
async function expectInReach(page: Page, name: string): Promise<void> {
  const box = await button(page, name).boundingBox();
  const footer = await button(page, 'Finalizar').boundingBox();
  expect((box?.y ?? 0) + (box?.height ?? 0)).toBeLessThan(footer?.y ?? 0);
}

for (const { kind, title, way = [], size = SMALL, fields = {} } of [
  { kind: 'apv', title: 'Alerta Perda de Venda', fields: { origin: 'APV' } },
  {
    kind: 'are',
    title: 'Alerta de Ruptura de E-commerce',
    way: ['Uber'],
    fields: { origin: 'FRC', is_product_replaced: false },
  },
  // This alert has check boxes above its question, so the question is in sight on larger phones only.
  {
    kind: 'asv',
    title: 'Alerta de Mercadoria sem Venda',
    size: { width: 390, height: 844 },
  },
] as const) {
  test.describe(`at ${size.width} × ${size.height}`, () => {
    test.use({ viewport: size });

    test(`${title} is answered without scrolling, also while its product can’t be loaded`, async ({
      page,
      sandbox,
    }) => {
      sandbox.colleague.createTask(kind, { ...wine, ...longName, ...fields });
      let isDown = true;
      sandbox.mockResponse(FIND_PRODUCT, { status: 500, when: () => isDown });
      await openOurs(page, title, ...way);
      const again = button(page, 'Tentar novamente');
      await expect(again).toBeVisible();
      await expectInReach(page, 'Não');
      isDown = false;
      await again.click();
      await expect(page.getByRole('banner').getByText('0 UN')).toBeVisible();
      await expect(again).toBeHidden();
      await expectInReach(page, 'Não');
    });
  });
}

test.describe('on a small phone', () => {
  test.use({ viewport: SMALL });

  test('the boxes that went to the shelf are typed without scrolling, with the buttons above the keyboard', async ({
    page,
    sandbox,
  }) => {
    sandbox.colleague.createTask('rg', { ...wine, ...longName });
    await openOurs(page, 'Reabastecimento');
    await expect(page.getByText('Sem estoque')).toBeVisible();
    const boxes = page.getByPlaceholder('Digite a quantidade de caixas');
    await expect(boxes).toBeInViewport({ ratio: 1 });
    await boxes.click();
    // The keyboard covers the lowest 260 px of the screen.
    await showKeyboard(page, 260);
    const lowest = await button(page, 'Problema com o produto ?').boundingBox();
    expect((lowest?.y ?? 0) + (lowest?.height ?? 0)).toBeLessThanOrEqual(SMALL.height - 260);
  });

  test('no field has letters so small that an iPhone would enlarge the app', async ({
    page,
    sandbox,
  }) => {
    sandbox.colleague.createTask('amv', wine);
    await openOurs(page, 'Alerta de Mercadoria Vencida');
    for (const answer of ['Sim', 'Não']) {
      await clickButton(page, answer);
      // An iPhone enlarges the app when the user types in letters below 16 px.
      expect(await smallestFontSize(page)).toBeGreaterThanOrEqual(16);
    }
  });

  test('the field for a reason of the user’s own is in sight', async ({ page, sandbox }) => {
    sandbox.colleague.createTask('apv', { ...wine, origin: 'APV' });
    await openOurs(page, 'Alerta Perda de Venda');
    await clickButton(page, 'Sim');
    await clickButton(page, 'Pronto, continuar');
    await page.getByRole('radio', { name: 'Outro motivo' }).click();
    await expect(page.getByRole('textbox', { name: 'Qual é o motivo?' })).toBeInViewport({
      ratio: 1,
    });
  });
});
