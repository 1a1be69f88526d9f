import type { Locator } from '@playwright/test';
import { expect, test } from '@sandbox/test';

test.use({ scale: 'busy' });

/** New tasks with these fields go to the top of the list: products that lie in the stock room and have waited long. */
const AT_THE_TOP = { section: 'PADARIA', origin: 'ANE', created_at: '2026-01-02T12:00:00.000Z' };
const NEW_ROWS = 5;
const CHANGES = 300;

/** Notes each stock that the row shows from now on, and in which frame. */
const watchStock = (row: Locator) =>
  row.evaluateHandle((element) => {
    const seen: { stock: number; frame: number }[] = [];
    let frame = 0;
    const countFrames = () => {
      frame++;
      requestAnimationFrame(countFrames);
    };
    requestAnimationFrame(countFrames);
    new MutationObserver(() => {
      const stock = Number(/Estoque (\d+)/.exec(element.textContent ?? '')?.[1]);
      if (stock !== seen.at(-1)?.stock) seen.push({ stock, frame });
    }).observe(element, { subtree: true, childList: true, characterData: true });
    return seen;
  });

test('hundreds of changes in a second leave the reader of a long list where they are', async ({
  page,
  open,
  sandbox,
}) => {
  const tasks = sandbox.tasks({ store: 'B031', state: 'PENDING' });
  // With all tasks in one section, its list is long.
  for (const task of tasks) {
    sandbox.colleague.updateTask(task, { type: 'rg', section: 'PADARIA' });
  }
  await open('/task/rg/list/sections');
  await page.getByRole('button', { name: 'Padaria' }).click();
  const row = page.getByRole('listitem').filter({ hasText: 'EAN' }).nth(6);
  await expect(row).toBeVisible();
  await page.mouse.move(200, 500);
  await page.mouse.wheel(0, 6000);
  await expect(page.getByText(`${tasks.length} itens`)).not.toBeInViewport();

  const ean = (await row.getByText('EAN').textContent())?.split(' ')[1];
  const position = async () => Number(await row.getAttribute('aria-posinset'));
  const [place, before] = [await row.boundingBox(), await position()];
  // While colleagues change hundreds of tasks, new ones push the row down.
  const updates = sandbox.colleague.updateManyTasks(CHANGES);
  for (let i = 0; i < NEW_ROWS; i++) {
    sandbox.colleague.createTask('rg', { product: 'plain', ...AT_THE_TOP });
  }
  await updates;
  await expect.poll(position).toBeGreaterThanOrEqual(before + NEW_ROWS);
  await expect.poll(() => row.boundingBox()).toEqual(place);

  const seen = await watchStock(row);
  const watched = sandbox.tasks({ store: 'B031', ean });
  for (let stock = 1; stock <= CHANGES; stock++) {
    for (const task of watched) sandbox.colleague.updateTask(task, { stock, unit: 'UN' });
  }
  await expect(row).toContainText(`${CHANGES} UN`);
  await expect(row).toContainText(String(ean));
  await expect.poll(() => row.boundingBox()).toEqual(place);
  const drawn = await seen.jsonValue();
  const stocks = drawn.map(({ stock }) => stock);
  expect(stocks, 'in the order in which they came').toEqual([...stocks].sort((a, b) => a - b));
  expect(new Set(drawn.map(({ frame }) => frame)).size, 'once a frame').toBe(drawn.length);
});
