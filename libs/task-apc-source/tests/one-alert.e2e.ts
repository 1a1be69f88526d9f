import { expect, test } from '@sandbox/test';
import {
  beginCollection,
  button,
  chooseCompetitor,
  INJECT,
  press,
  takePhoto,
} from './competitor-shelf';

test.use({ platform: 'android' });

test('the consult leads to a request for one product, which is sent at once', async ({
  page,
  phone,
  sandbox,
}) => {
  const product = sandbox.product('plain');
  await page.goto('/menu/material-consult');
  await page.getByRole('button', { name: 'Consulta Preço Venda' }).tap();
  await phone.scan(String(product.ean));
  await press(page, 'Alerta Preço Concorrência');
  await press(page, 'Criar tarefa');

  const price = page.getByPlaceholder('Digite');
  await price.fill('12345,67');
  await price.press('End');
  await price.press('8');
  await expect(price).toHaveValue('12345,67');
  await price.fill('4,99');
  await takePhoto(page);
  await expect(page.getByRole('img', { name: 'Foto' })).toBeVisible();
  await expect(button(page, 'Seguinte')).toBeDisabled();
  await chooseCompetitor(page, 'ATACADO DO VALE');

  const outcomes = [
    [{ status: 409 }, 'Já há um alerta de preço deste produto no concorrente.'],
    [{ status: 500 }, 'Não foi possível criar o alerta. Tente novamente.'],
    [{ body: '' }, 'Não foi possível criar o alerta. Tente novamente.'],
    [undefined, 'Alerta criado com sucesso!'],
  ] as const;
  for (const [answer, text] of outcomes) {
    if (answer) sandbox.on(INJECT, { ...answer, times: 1 });
    await press(page, 'Seguinte');
    await expect(page.getByRole('radio', { name: 'Não tenho certeza' })).toBeChecked();
    await press(page, 'Criar Alerta');
    await expect(page.getByText(text)).toBeVisible();
    await press(page, 'Dispensar');
  }
  await expect(page.getByText('Alerta Preço Concorrência')).toBeVisible();
  const sent = sandbox.received(INJECT).at(-1)?.body;
  expect(sent).toMatchObject({ origin: 'CP', price_competitor: 4.99 });
  expect(sent).not.toHaveProperty('is_promotion');
});

test('a form that has lost its product leads back', async ({ page, phone, sandbox }) => {
  await beginCollection(page, phone, sandbox.product('plain'));
  await expect(page.getByPlaceholder('Digite')).toBeVisible();
  await page.reload();
  await expect(page.getByText('Nenhum produto para ser enviado')).toBeVisible();
});
