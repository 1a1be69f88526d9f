import { expect, test } from '@sandbox/test';

/** Asks the file storage for the address of a photo. */
const ADDRESS = 'POST /v2/download';

test('a record whose photo can not be found does not show the photo of the record before', async ({
  page,
  sandbox,
}) => {
  await page.goto('/gallery?so=stored-photo');
  const photo = page.getByLabel('Foto');
  const next = page.getByRole('button', { name: 'Próximo' });
  await next.click();
  await expect(photo).toContainText('1.jpeg');
  sandbox.mockResponse(ADDRESS, { status: 500 });
  await next.click();
  await expect.poll(() => sandbox.received(ADDRESS).length).toBe(2);
  await expect(next).toBeVisible();
  await expect(photo).toHaveText('sem foto');
});
