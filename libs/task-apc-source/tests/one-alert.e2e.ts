import { button, clickButton, expect, test } from '@sandbox/test';
import { beginCollection, chooseCompetitor, INJECT, takePhoto } from './competitor-shelf';

test.use({ platform: 'android' });

const UPLOAD = 'POST /v2/upload';

test('the consult leads to a request for one product, which is sent at once', async ({
  page,
  phone,
  sandbox,
}) => {
  const open = async () => {
    await page.goto('/menu/material-consult');
    await page.getByRole('button', { name: 'Consulta Preço Venda' }).click();
    await phone.scan(String(sandbox.product('plain').ean));
    await clickButton(page, 'Alerta Preço Concorrência');
    await clickButton(page, 'Criar tarefa');
  };
  await open();
  const price = page.getByPlaceholder('Digite');
  await price.fill('12345,67');
  await price.press('End');
  // A third decimal isn't taken.
  await price.press('8');
  await expect(price).toHaveValue('12345,67');
  // Typed key by key, as a price label writes it.
  await price.fill('');
  await price.pressSequentially('1.299,00');
  await takePhoto(page);
  await expect(page.getByRole('img', { name: 'Foto' })).toBeVisible();
  await expect(button(page, 'Seguinte')).toBeDisabled();
  await chooseCompetitor(page, 'ATACADO DO VALE');
  await expect(button(page, 'Seguinte')).toBeEnabled();
  // The form is opened anew, and is filled as before.
  await open();

  // What the service answers to each try, and what the user then reads. An empty answer counts as a failure.
  const outcomes = [
    [{ status: 409 }, 'Já há um alerta de preço deste produto no concorrente.'],
    [{ status: 500 }, 'Não foi possível criar o alerta. Tente novamente.'],
    [{ body: '' }, 'Não foi possível criar o alerta. Tente novamente.'],
    [undefined, 'Alerta criado com sucesso!'],
  ] as const;
  for (const [answer, text] of outcomes) {
    if (answer) sandbox.mockResponse(INJECT, { ...answer, times: 1 });
    await clickButton(page, 'Seguinte');
    await expect(page.getByRole('radio', { name: 'Não tenho certeza' })).toBeChecked();
    await clickButton(page, 'Criar Alerta');
    await expect(page.getByText(text)).toBeVisible();
    await clickButton(page, 'Dispensar');
  }
  await expect(page.getByText('Alerta Preço Concorrência')).toBeVisible();
  const sent = sandbox.received(INJECT).at(-1)?.body;
  expect(sent).toMatchObject({ origin: 'CP', price_competitor: 1299 });
  // The user isn't sure ("Não tenho certeza") whether the price is an offer.
  expect(sent).not.toHaveProperty('is_promotion');
});

test('after a phone has died, the form of a product is filled as before', async ({
  page,
  phone,
  sandbox,
}) => {
  const product = sandbox.product('plain');
  const price = page.getByPlaceholder('Digite');
  const photo = page.getByRole('img', { name: 'Foto' });
  await beginCollection(page, phone, product);
  await price.fill('3,2');
  await page.getByLabel('Comentário').fill('Na ponta');
  const underWay = sandbox.holdResponse(UPLOAD);
  await takePhoto(page);
  await underWay.arrived();
  await page.reload();
  underWay.release();
  await expect(page.getByText('Nenhum produto para ser enviado')).toBeVisible();

  await beginCollection(page, phone, product);
  await expect(price).toHaveValue('3,2');
  await expect(page.getByLabel('Comentário')).toHaveValue('Na ponta');
  await expect(photo).toBeVisible();
  await clickButton(page, 'Seguinte');
  await clickButton(page, 'Adicionar');
  await expect(page.getByRole('listitem')).toContainText('Concorrente R$ 3,20');
  await expect(page.getByText('Informações Incompletas')).toBeHidden();

  // Leaving the form drops what was typed.
  await page.getByRole('listitem').getByRole('button').first().click();
  await price.fill('4');
  await clickButton(page, 'Tela anterior');
  await page.getByRole('listitem').getByRole('button').first().click();
  await expect(price).toHaveValue('3,2');
});
