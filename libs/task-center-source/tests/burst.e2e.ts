import { expect, test } from '@sandbox/test';

test.use({ scale: 'busy' });

const LONGEST_BLOCK = 100;
/** What the list begins with: stored, but not on the shelf, and waiting for long. */
const AT_THE_TOP = { section: 'PADARIA', origin: 'ANE', created_at: '2026-01-02T12:00:00.000Z' };
const NEW_ROWS = 5;

test('300 changes in a second leave the reader of a long list where they are', async ({
  page,
  open,
  sandbox,
}) => {
  for (const task of sandbox.tasks({ store: 'B031', state: 'PENDING' })) {
    sandbox.colleague.change(task, { type: 'rg', section: 'PADARIA' });
  }
  await open('/task/rg/list/sections');
  await page.getByRole('button', { name: 'Padaria' }).click();
  const row = page.getByRole('listitem').filter({ hasText: 'EAN' }).nth(6);
  await expect(row).toBeVisible();
  await page.mouse.move(200, 500);
  await page.mouse.wheel(0, 6000);
  await expect(page.getByText('1000 itens')).not.toBeInViewport();

  await page.evaluate(() => {
    const blocks: number[] = [];
    Object.assign(window, { blocks });
    new PerformanceObserver((list) => {
      for (const { duration } of list.getEntries()) blocks.push(duration);
    }).observe({ entryTypes: ['longtask'] });
  });
  const ean = (await row.getByText('EAN').textContent())?.split(' ')[1];
  const place = await row.boundingBox();
  const position = async () => Number(await row.getAttribute('aria-posinset'));
  const before = await position();
  const changes = sandbox.colleague.hurry(300);
  for (let i = 0; i < NEW_ROWS; i++) {
    sandbox.colleague.create('rg', { product: 'plain', ...AT_THE_TOP });
  }
  await changes;
  for (const task of sandbox.tasks({ store: 'B031', ean })) {
    sandbox.colleague.change(task, { stock: 777, unit: 'UN' });
  }
  await expect(row).toContainText('777 UN');
  await expect(row).toContainText(String(ean));
  expect(await row.boundingBox()).toEqual(place);
  expect(await position()).toBeGreaterThanOrEqual(before + NEW_ROWS);
  const blocks = await page.evaluate(() => (window as unknown as { blocks: number[] }).blocks);
  expect(Math.max(0, ...blocks)).toBeLessThan(LONGEST_BLOCK);
});
