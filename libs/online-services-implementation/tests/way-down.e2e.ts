import { expect, type Page, test } from '@sandbox/test';
import { button, heading, openServices } from './steps';

const money = (text = '') =>
  Number((text.match(/R\$\s?([\d.]+,\d\d)/)?.[1] ?? '').replaceAll('.', '').replace(',', '.'));
const percent = (text: string) => Number(text.match(/([\d.]+)%/)?.[1]);
const SERVICES = /^(Garantia|Furto|Danos|Montagem|Combo)/;
const figures = async (page: Page) => (await button(page, SERVICES).allInnerTexts()).map(money);

test.use({ now: '2026-03-10T19:20:00Z' });

test('a manager goes from what the store sells in services down to the products, and back', async ({
  page,
  open,
}) => {
  await openServices(page, open);
  await expect(heading(page, 'Venda de serviços')).toBeVisible();
  await expect(page.getByText('Última venda em 10/03/2026')).toBeVisible();
  await expect(page.getByText('Total taxa de penetração')).toBeVisible();
  const ring = button(page, 'Participação por tipo de serviço');
  await expect(ring).toContainText('Montagem E Instalação');
  const total = money(await ring.innerText());
  const rate = percent(await page.getByText(/^\d+\.\d%$/).innerText());

  await ring.click();
  await expect(button(page, 'Garantia Estendida').first()).toBeVisible();
  const gross = await figures(page);
  expect(gross.reduce((sum, value) => sum + value, 0)).toBeCloseTo(total, 0);
  expect(gross).toEqual([...gross].sort((a, b) => b - a));
  await page.getByRole('tab', { name: 'Taxa de penetração' }).click();
  await expect(button(page, 'Combo')).toContainText(/\d\.\d%/);
  const rates = (await button(page, SERVICES).allInnerTexts()).map(percent);
  // Every rate is rounded to one decimal, so the sum may differ a little.
  expect(Math.abs(rates.reduce((sum, value) => sum + value, 0) - rate)).toBeLessThan(0.4);

  await button(page, 'Furto E Roubo').click();
  await expect(page.getByRole('tab').first()).toHaveText('Furto E Roubo');
  await page.getByPlaceholder('Pesquisar').fill('voltana');
  await expect(page.getByRole('listitem').first()).toContainText('Voltana');
  await button(page, 'Início').click();
  await expect(heading(page, 'Venda de serviços')).toBeVisible();
  await button(page, 'Tela anterior').click();
  await expect(page.getByRole('tab', { name: 'Gestão' })).toBeVisible();
});
