import { button, expect, test } from '@sandbox/test';

test.use({ platform: 'android' });

test('the photo of a ticket is taken, replaced by one of the library, and given up', async ({
  page,
  phone,
}) => {
  const photo = page.getByRole('img', { name: 'Foto', exact: true });
  await page.goto('/gallery?so=ticket-photo');
  // A phone asks its user for the camera only once or twice.
  expect(phone.calls('Camera.requestPermissions')).toEqual([]);
  // Both the page's button and the camera's have this name. The camera takes the page's place.
  await button(page, 'Tirar foto').click();
  await expect(button(page, 'Selecione')).toBeHidden();
  await button(page, 'Tirar foto').click();
  await button(page, 'Confirmar').click();
  await expect(photo).toHaveAttribute('src', /^data:image\/jpeg;base64,\w/);

  // Whoever leaves the camera keeps the photo.
  await button(page, 'Tirar foto').click();
  await button(page, 'Tela anterior').click();
  await expect(photo).toHaveAttribute('src', /^data:image\/jpeg/);

  await button(page, 'Selecione').click();
  await expect(photo).toHaveAttribute('src', /^data:image\/png;base64,\w/);
  await button(page, 'Remover').click();
  await expect(photo).toBeHidden();
});
