import { expect, test } from '@sandbox/test';

test.use({ scale: 'busy' });

const LONGEST_BLOCK = 100;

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
  await sandbox.colleague.hurry(300);
  for (const task of sandbox.tasks({ store: 'B031', ean })) {
    sandbox.colleague.change(task, { stock: 777, unit: 'UN' });
  }
  await expect(row).toContainText('777 UN');
  await expect(row).toContainText(String(ean));
  expect(await row.boundingBox()).toEqual(place);
  const blocks = await page.evaluate(() => (window as unknown as { blocks: number[] }).blocks);
  expect(Math.max(0, ...blocks)).toBeLessThan(LONGEST_BLOCK);
});
