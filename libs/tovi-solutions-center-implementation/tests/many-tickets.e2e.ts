import { expect, test } from '@sandbox/test';

test.use({ scale: 'busy' });

test('a search finds all of two thousand tickets, and draws the few in sight', async ({
  page,
  open,
  sandbox,
}) => {
  const tickets = sandbox.supportTickets('manager');
  const closed = tickets.filter(({ status }) => status === 'closed');
  const aboutFreezers = tickets.filter(({ petition }) => /freezer/i.test(petition.petitionName));
  const rows = page.getByRole('listitem');
  await open('/solutions-center');
  await expect(page.getByRole('tab', { name: 'Fechado' })).toContainText(`${closed.length}`);
  await page.getByPlaceholder('Buscar pelo n° de solicitação').fill('freezer');
  await expect(rows.first()).toHaveAttribute('aria-setsize', `${aboutFreezers.length}`);
  expect(await rows.count()).toBeLessThan(30);
});
