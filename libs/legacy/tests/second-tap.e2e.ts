import { button, expect, type Page, test } from '@sandbox/test';
import { LAST_DONATION } from '../../donnations-source/testing/last-donation';

/** As fast as a person does it: the next page is there before the second tap. */
const tapTwice = (page: Page, name: string) => button(page, name).dblclick({ delay: 60 });

test.use({ settings: { LAST_DONNATION: LAST_DONATION } });

test.describe('the second half of a double tap falls on no button of the next page', () => {
  test('a new donation takes nothing over unread', async ({ page, open }) => {
    await open('/tools/donnations');
    await tapTwice(page, 'Nova doação');
    await expect(button(page, 'Pesquisar mercadoria')).toBeVisible();
    // Whoever has seen the page can go on at once.
    await button(page, 'Pesquisar mercadoria').click();
    await expect(page.getByRole('heading', { name: 'Doações' })).toBeHidden();
  });

  test('no voucher is issued unread', async ({ page, sandbox, open }) => {
    await open('/exchange-currency');
    await page.getByPlaceholder('Digite o CPF do cliente').fill('52998224725');
    await page.getByRole('radio', { name: 'Cupom na próxima compra' }).click();
    await tapTwice(page, 'Continuar');
    await page.getByPlaceholder('Digite', { exact: true }).last().fill('100');
    await tapTwice(page, 'Salvar');
    await expect(page.getByText('Total cupom: R$ 102,00')).toBeVisible();
    await button(page, 'Confirmar').click();
    await expect(page.getByText('O cupom foi criado com sucesso')).toBeVisible();
    expect(sandbox.received('POST /svc/voucher/voucher')).toHaveLength(1);
  });
});

test('the second half of a double tap takes nothing back that the first one has done', async ({
  page,
  open,
}) => {
  await open();
  await button(page, 'Central de Aprovações').click();
  await button(page, 'Pedido Retail').click();
  await tapTwice(page, 'Selecionar itens');
  await page.getByRole('checkbox').first().dblclick({ delay: 60 });
  await expect(page.getByRole('checkbox').first()).toBeChecked();
  await button(page, 'Cancelar').click();
  await expect(page.getByRole('checkbox')).toHaveCount(0);
});
