import { expect, type Page, sleepUntil, test, waitForIdle } from '@sandbox/test';

test.use({ now: '2026-03-18T19:00:00-03:00' });

const USER = 'GET /svc/zdl/api/user';
const TICKET = 'GET /svc/zdl/api/ticket';
const MORNING = '2026-03-19T07:00:00-03:00';

const openTicket = (page: Page) =>
  page.getByRole('button', { name: 'Coletor não lê' }).first().click();

test('a list that was left open over night is renewed in the morning, for the chosen period', async ({
  page,
  sandbox,
  open,
}) => {
  await open('/solutions-center');
  await page.getByRole('button', { name: 'dd/mm/aaaa - dd/mm/aaaa' }).click();
  const dialog = page.getByRole('dialog');
  for (const day of ['10', '18']) await dialog.getByText(day, { exact: true }).click();
  await dialog.getByRole('button', { name: 'Selecionar período' }).click();
  await expect.poll(() => sandbox.received(USER)).toHaveLength(2);
  const resolved = page.getByRole('tab', { name: 'Resolvido' });
  const inPeriod = sandbox
    .supportTickets('manager')
    .filter(({ status, createdAt }) => status === 'resolved' && createdAt >= '2026-03-10T03:00');
  await expect(resolved).toContainText(`${inPeriod.length}`);

  const mend = sandbox.mockResponse(USER, { status: 500 });
  await sleepUntil(page, sandbox.clock, MORNING);
  await expect.poll(() => sandbox.received(USER)).toHaveLength(3);
  await waitForIdle(page, sandbox);
  expect(await page.getByText('Erro ao buscar Tickets').count()).toBe(0);
  mend();
  sandbox.mockResponse(USER, {
    transform: ({ data }) => ({ data: data.map((it: object) => ({ ...it, status: 'resolved' })) }),
  });
  await sleepUntil(page, sandbox.clock, '2026-03-20T07:00:00-03:00');
  // No ticket is open any more, so the tab has lost its number.
  await expect(page.getByRole('tab', { name: 'Aberto' })).toHaveText('Aberto');
  const period = { dateFrom: '10/03/2026', dateTo: '18/03/2026' };
  expect(sandbox.received(USER).map(({ query }) => query)).toEqual([{}, period, period, period]);
});

test('a ticket that was left open is brought up to date in the morning, and what was typed into it stays', async ({
  page,
  sandbox,
  open,
}) => {
  await open('/solutions-center');
  await openTicket(page);
  await expect(page.getByText('Quenby Atalaia')).toBeVisible();
  const mend = sandbox.mockResponse(TICKET, { status: 500 });
  await sleepUntil(page, sandbox.clock, MORNING);
  await expect.poll(() => sandbox.received(TICKET)).toHaveLength(2);
  await waitForIdle(page, sandbox);
  await page.clock.runFor(61_000);
  await expect.poll(() => sandbox.received(TICKET)).toHaveLength(3);
  expect(await page.getByText('Erro ao buscar Tickets').count()).toBe(0);
  mend();
  const subStatus = {
    name: ['En espera', 'Waiting', 'Aguardando peça'].map((value) => ({ value })),
  };
  const resetTicket = sandbox.mockResponse(TICKET, {
    transform: ({ data }) => ({ data: { ...data, subStatus } }),
  });
  await sleepUntil(page, sandbox.clock, '2026-03-20T07:00:00-03:00');
  await expect(page.getByText('Aguardando peça')).toBeVisible();

  await page.getByRole('button', { name: 'Descrição do ingresso' }).click();
  await page.getByPlaceholder('Mensagem').pressSequentially('Chegou a peça?');
  resetTicket();
  // Over the next night the desk answers, and closes the ticket.
  const answer = {
    type: 'comment',
    date: '2026-03-21T06:30:00-03:00',
    user: { displayName: 'Caio Lima' },
    context: { additionalInfo: '<p>Chega hoje.</p>' },
  };
  sandbox.mockResponse(TICKET, {
    transform: ({ data }) => ({
      data: { ...data, status: 'closed', event: [answer, ...data.event] },
    }),
  });
  await sleepUntil(page, sandbox.clock, '2026-03-21T07:00:00-03:00');
  await expect(page.getByText('Chega hoje.')).toBeVisible();
  await expect(page.getByPlaceholder('Mensagem')).toHaveValue('Chegou a peça?');
});
