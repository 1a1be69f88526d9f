import { expect, test } from '@sandbox/test';

test('figures and words stay whole beside a long text; only an address is broken into parts', async ({
  page,
}) => {
  await page.goto('/gallery?so=layout');
  const line = await page.getByText('3 un', { exact: true }).boundingBox();
  for (const whole of ['17,345 KG', 'Email']) {
    const box = await page.getByText(whole, { exact: true }).boundingBox();
    expect(box?.height, whole).toBe(line?.height);
  }
  const address = await page.getByText('@murvanel.example').boundingBox();
  // The page is 390 px wide, with a margin of 16 px.
  expect((address?.x ?? 0) + (address?.width ?? 0)).toBeLessThanOrEqual(390 - 16);
});
