import type { Sandbox } from '@sandbox';
import { expect, INPUT_METHODS, type Page, test, typeInto } from '@sandbox/test';

const USER = 'GET /svc/zdl/api/user';
const TICKET = 'GET /svc/zdl/api/ticket';
const COMMENT = 'PATCH /svc/zdl/api/ticket';

const SEARCH = 'Buscar pelo n° de solicitação';
const search = (page: Page, term: string) => page.getByPlaceholder(SEARCH).fill(term);
const rows = (page: Page) => page.getByRole('listitem');

/** Opens the history of a ticket: the newest one that is still open and that the user has opened for themselves. */
async function openActivities(page: Page) {
  await page.getByRole('button', { name: 'Coletor não lê' }).first().click();
  await page.getByRole('button', { name: 'Descrição do ingresso' }).click();
  await expect(page.getByText('Descrição do problema')).toBeVisible();
}

test('a user comes from the profile to a ticket, and comments on it', async ({
  page,
  sandbox,
  open,
}) => {
  await open('/my-profile');
  await page.getByRole('button', { name: 'Centro de Soluções' }).click();
  await openActivities(page);
  await page.getByRole('button', { name: 'Enviar' }).click();
  await expect(page.getByText('É necessário informar uma mensagem para enviar.')).toBeVisible();

  await typeInto(page.getByPlaceholder('Mensagem'), 'Ainda não liga', 'composed');
  await page.getByRole('button', { name: 'Enviar' }).click();
  await expect(page.getByText('Comentário adicionado com sucesso')).toBeVisible();
  await expect(page.getByPlaceholder('Mensagem')).toHaveValue('');
  await expect(rows(page).filter({ hasText: 'Ainda não liga' })).toContainText('Marina Araújo');
  const [sent] = sandbox.received(COMMENT);
  expect(sent?.body).toEqual({ comment: 'Ainda não liga' });
  // The ticket system isn't told the app's version.
  expect(sent?.headers.appversion).toBeUndefined();
});

test('a double tap brings one notice that the comment was sent', async ({ page, open }) => {
  await open('/solutions-center');
  await openActivities(page);
  await page.getByPlaceholder('Mensagem').fill('Ainda não liga');
  await page.getByRole('button', { name: 'Enviar' }).click();
  await expect(page.getByText('Comentário adicionado com sucesso')).toBeVisible();
  // On a good connection the comment is sent before the second tap, which still hits the button.
  await page.mouse.down({ clickCount: 2 });
  await page.mouse.up({ clickCount: 2 });
  // This closes one notice. If there were two, the other would stay.
  await page.getByRole('button', { name: 'Dispensar' }).last().click();
  await expect(page.getByRole('button', { name: 'Dispensar' })).toHaveCount(0, { timeout: 2_000 });
});

test('a sent comment is in the history at once, even if the ticket loads slowly', async ({
  page,
  sandbox,
  open,
}) => {
  await open('/solutions-center');
  await openActivities(page);
  const held = sandbox.holdResponse(TICKET);
  for (const text of ['Erro <E20> no caixa', 'Podem vir hoje?']) {
    await page.getByPlaceholder('Mensagem').fill(text);
    await page.getByRole('button', { name: 'Enviar' }).click();
    await expect(rows(page).filter({ hasText: text }).first()).toContainText('Marina Araújo');
  }
  held.release();
  // The ticket's history has an older comment with the same words.
  await expect(rows(page).filter({ hasText: 'Podem vir hoje?' })).toHaveCount(2);
});

test.describe('a comment', () => {
  const SENT = 'Comentário adicionado com sucesso';
  const FAILED = 'Erro ao adicionar comentário';
  // `stored` is how often the comment then stands in the history.
  const cases = [
    { name: 'refused', fault: { status: 400 }, notice: FAILED, stored: 0 },
    { name: 'lost by a broken service', fault: { status: 502 }, notice: FAILED, stored: 0 },
    {
      name: 'stored, though the service broke down over it',
      fault: { status: 502, isProcessed: true },
      notice: SENT,
      stored: 1,
    },
    {
      name: 'stored without content',
      fault: { status: 204, isProcessed: true },
      notice: SENT,
      stored: 1,
    },
  ];
  for (const { name, fault, notice, stored } of cases) {
    test(`that is ${name} has the right notice`, async ({ page, sandbox, open }) => {
      await open('/solutions-center');
      await openActivities(page);
      sandbox.mockResponse(COMMENT, { ...fault, times: 1 });
      await page.getByPlaceholder('Mensagem').fill('Chegou a peça?');
      await page.getByRole('button', { name: 'Enviar' }).click();
      await expect(page.getByText(notice)).toBeVisible();
      await expect(rows(page).filter({ hasText: 'Chegou a peça?' })).toHaveCount(stored);
      await expect(page.getByPlaceholder('Mensagem')).toHaveValue(stored ? '' : 'Chegou a peça?');
    });
  }

  for (const { name, goOn, sent = ['Chegou a peça?'] } of [
    { name: 'not sent twice when the user taps again', goOn: async () => {} },
    {
      name: 'not sent twice after a restart of the app',
      async goOn(page: Page) {
        await page.reload();
        // Even then nobody knows whether the comment has arrived.
        await openActivities(page);
      },
    },
    {
      name: 'not taken for the next comment, which says something else',
      goOn: (page: Page) => page.getByPlaceholder('Mensagem').fill('A peça já chegou'),
      sent: ['Chegou a peça?', 'A peça já chegou'],
    },
  ]) {
    test(`without an answer is ${name}`, async ({ page, sandbox, open }) => {
      await open('/solutions-center');
      await openActivities(page);
      sandbox.mockResponse(COMMENT, { status: 503, isProcessed: true, times: 1 });
      // The ticket's history doesn't show the new comment yet.
      const catchUp = sandbox.mockResponse(TICKET, {
        transform: ({ data }) => ({ data: { ...data, event: data.event.slice(0, -1) } }),
      });
      await page.getByPlaceholder('Mensagem').fill('Chegou a peça?');
      await page.getByRole('button', { name: 'Enviar' }).click();
      await expect(page.getByText(FAILED)).toBeVisible();
      await goOn(page);
      catchUp();
      await page.getByRole('button', { name: 'Enviar' }).click();
      await expect(page.getByPlaceholder('Mensagem')).toHaveValue('');
      for (const text of sent) await expect(rows(page).filter({ hasText: text })).toHaveCount(1);
      expect(sandbox.received(COMMENT).map(({ body }) => body.comment)).toEqual(sent);
    });
  }

  test('is never lost, even if the user leaves the page while it is sent', async ({
    page,
    sandbox,
    open,
  }) => {
    const message = page.getByPlaceholder('Mensagem');
    const send = page.getByRole('button', { name: 'Enviar' });
    await open('/solutions-center');
    await openActivities(page);
    await message.fill('Chegou a peça?');
    const kept = () => page.evaluate(() => localStorage.getItem('CapacitorStorage.@formDrafts'));
    await expect.poll(kept).toContain('Chegou a peça?');
    await page.reload();
    await openActivities(page);
    await expect(message).toHaveValue('Chegou a peça?');

    sandbox.mockResponse(COMMENT, { status: 500, times: 1 });
    const refused = sandbox.holdResponse(COMMENT);
    await send.click();
    await refused.arrived();
    await page.getByRole('button', { name: 'Tela anterior' }).click();
    await page.getByRole('button', { name: 'Descrição do ingresso' }).click();
    await expect(message).toHaveValue('Chegou a peça?');
    await expect(message).toBeDisabled();
    refused.release();
    await expect(page.getByText(FAILED)).toBeVisible();
    await expect(message).toHaveValue('Chegou a peça?');

    const stored = sandbox.holdResponse(COMMENT);
    await send.click();
    await stored.arrived();
    await page.reload();
    await openActivities(page);
    await expect(rows(page).filter({ hasText: 'Chegou a peça?' })).toHaveCount(1);
    await expect(message).toHaveValue('');
  });
});

test('markup that others have written can neither run scripts nor change the page', async ({
  page,
  sandbox,
  open,
}) => {
  sandbox.mockResponse(TICKET, {
    transform: ({ data }: { data: object }) => ({
      data: {
        ...data,
        description: `<p style="position:fixed">Olá <b>você</b></p><script>window.ran = 1</script>
          <img src="x" onerror="window.ran = 2"><svg onload="window.ran = 3"><a><text>x</text></a></svg>
          <form action="/x"><input name="senha"></form><iframe src="/"></iframe>
          <a href="javascript:window.ran = 4" onclick="window.ran = 5">aqui</a>
          <a href="https://ajuda.example/">ajuda</a>`,
        event: [
          {
            type: 'comment',
            user: { displayName: 'Caio Lima' },
            context: {
              additionalInfo: `Bom dia!<p>Trocamos a
                <b>peça</b>.</p> <table><tr><td><p>Série</p></td><td><p>20</p></td></tr></table>`,
            },
          },
        ],
      },
    }),
  });
  await open('/solutions-center');
  await openActivities(page);
  const text = page.getByText('Olá você').locator('..');
  await text.getByText('aqui').click();
  const [outside] = await Promise.all([
    page.context().waitForEvent('page'),
    text.getByRole('link', { name: 'ajuda' }).click(),
  ]);
  await outside.close();
  expect(await page.evaluate(() => (window as { ran?: number }).ran)).toBeUndefined();
  expect(
    await text.locator('script, img, svg, form, input, iframe, [style], [onclick]').count(),
  ).toBe(0);
  await expect(page).toHaveURL(/activities$/);
  const comment = await page.getByText('Trocamos').innerText();
  expect(comment).toBe('Caio Lima\nBom dia!\nTrocamos a peça.\nSérie 20');
});

test('an event with missing members does not break the page of its ticket', async ({
  page,
  sandbox,
  open,
}) => {
  const odd = [
    { type: 'comment', context: null, user: null },
    { type: null, context: { changes: null, specialist: null, additionalInfo: 'Trocamos a peça' } },
  ];
  sandbox.mockResponse(TICKET, {
    transform: ({ data }) => ({ data: { ...data, event: [...odd, ...data.event] } }),
  });
  await open('/solutions-center');
  await openActivities(page);
  await expect(page.getByText('Trocamos a peça')).toBeVisible();
  await expect(page.getByText('Comentário', { exact: true })).toHaveCount(2);
});

test('a list with a single ticket can be pulled down to refresh, too', async ({
  page,
  sandbox,
  open,
}) => {
  sandbox.mockResponse(USER, { transform: ({ data }) => ({ data: data.slice(0, 1) }) });
  await open('/solutions-center');
  await expect(rows(page)).toHaveCount(1);
  await page.mouse.move(200, 600);
  await page.mouse.down();
  await page.mouse.move(200, 800, { steps: 5 });
  await page.mouse.up();
  await expect.poll(() => sandbox.received(USER)).toHaveLength(2);
});

const countOpen = (sandbox: Sandbox) =>
  sandbox.supportTickets('manager').filter(({ status }) => status === 'open').length;

/** Tickets about the network, whatever their status. */
const countAboutNetwork = (sandbox: Sandbox) =>
  sandbox.supportTickets('manager').filter(({ petition }) => /^Rede/.test(petition.petitionName))
    .length;

test('a search works however the word is entered', async ({ page, open, sandbox }) => {
  await open('/solutions-center');
  const openTab = page.getByRole('tab', { name: 'Aberto' });
  await expect(openTab).toContainText(`${countOpen(sandbox)}`);
  const field = page.getByPlaceholder(SEARCH);
  for (const way of INPUT_METHODS) {
    await field.fill('');
    await expect(openTab).toBeVisible();
    await typeInto(field, 'rede ', way);
    await expect(rows(page), way).toHaveCount(countAboutNetwork(sandbox));
  }
});

test('a number that is not in the list is looked up at the service, once the user has stopped typing', async ({
  page,
  sandbox,
  open,
}) => {
  await page.clock.install();
  await open('/solutions-center');
  await expect(page.getByRole('tab', { name: 'Aberto' })).toContainText(`${countOpen(sandbox)}`);
  // Until the service is asked, the list stays as it was.
  await search(page, '123456');
  await expect(rows(page).first()).toHaveAttribute('aria-setsize', `${countOpen(sandbox)}`);
  await search(page, 'rede');
  await expect(rows(page)).toHaveCount(countAboutNetwork(sandbox));
  // The service is asked two seconds after the last key. The user types on before that, so this number is never sent.
  await search(page, '123456');
  await page.clock.runFor(1500);
  sandbox.mockResponse(TICKET, { status: 500, times: 1 });
  await search(page, '699999999');
  await page.clock.runFor(2100);
  // Nobody knows yet whether there is such a ticket.
  await page.getByRole('button', { name: 'Tentar novamente' }).click();
  await expect(page.getByText('Nenhum resultado encontrado')).toBeVisible();
  expect(sandbox.received(TICKET).map(({ path }) => path)).toEqual([
    '/svc/zdl/api/ticket/699999999',
    '/svc/zdl/api/ticket/699999999',
  ]);

  sandbox.mockResponse(TICKET, {
    body: { data: { ticketNumber: 699_999_999, petition: { petitionName: 'Do colega' } } },
  });
  // After another text has stood in the field, the service is asked for the same number again.
  await search(page, '69999999');
  await search(page, '#699999999');
  await page.clock.runFor(2100);
  await expect(page.getByText('Do colega')).toBeVisible();
});

test.describe('on a phone in another time zone', () => {
  test.use({ timezoneId: 'Asia/Tokyo', now: '2026-03-20T09:30:00-03:00' });

  const period = { dateFrom: '16/03/2026', dateTo: '18/03/2026' };
  async function pickDays(page: Page) {
    await page.getByRole('button', { name: 'dd/mm/aaaa - dd/mm/aaaa' }).click();
    const dialog = page.getByRole('dialog', { name: 'Selecione intervalo de datas' });
    for (const day of ['16', '18']) await dialog.getByText(day, { exact: true }).click();
    await dialog.getByRole('button', { name: 'Selecionar período' }).click();
  }

  test('the service is asked for the very days that were picked', async ({
    page,
    sandbox,
    open,
  }) => {
    await open('/solutions-center');
    const late = sandbox.holdResponse(USER, ({ query }) => 'dateFrom' in query);
    await pickDays(page);
    await expect(page.getByText('16/03/2026 - 18/03/2026')).toBeVisible();
    late.release();
    await page.getByRole('listitem').first().getByRole('button').click();
    await page.getByRole('button', { name: 'Tela anterior' }).click();
    // The list is still that of the period, but the field begins anew.
    await expect(page.getByRole('button', { name: 'dd/mm/aaaa - dd/mm/aaaa' })).toBeVisible();
    expect(sandbox.received(USER).map(({ query }) => query)).toEqual([{}, period]);
  });

  test('days that could not be loaded come with the network, and not all tickets', async ({
    page,
    sandbox,
    open,
  }) => {
    const mend = sandbox.mockResponse(USER, { status: 500 });
    await open('/solutions-center');
    await expect(page.getByText('Não foi possível carregar')).toBeVisible();
    await pickDays(page);
    await expect(page.getByText('Não foi possível carregar')).toBeVisible();
    mend();
    await page.evaluate(() => window.dispatchEvent(new Event('online')));
    await expect(page.getByRole('listitem').first()).toBeVisible();
    expect(sandbox.received(USER).map(({ query }) => query)).toEqual([{}, period, period]);
  });
});

test('after a failure the page says so, and not that there are no tickets', async ({
  page,
  sandbox,
  open,
}) => {
  const mend = sandbox.mockResponse(USER, { status: 500 });
  await open('/solutions-center');
  await expect(page.getByText('Não foi possível carregar')).toBeVisible();
  await expect(page.getByText('Tudo em ordem!')).toBeHidden();
  mend();
  await page.getByRole('button', { name: 'Tentar novamente' }).click();
  // A ticket that the service doesn't find is not shown as an empty one either.
  sandbox.mockResponse(TICKET, { body: { data: null }, times: 1 });
  await page.getByRole('button', { name: 'Coletor não lê' }).first().click();
  await expect(page.getByText('Não foi possível carregar')).toBeVisible();
  await page.getByRole('button', { name: 'Tentar novamente' }).click();
  await expect(page.getByText('Quenby Atalaia')).toBeVisible();
});

test.describe('on a phone', () => {
  test.use({ platform: 'android' });

  test('attachments and links open in other apps, and a failure is told', async ({
    page,
    phone,
    sandbox,
    open,
  }) => {
    const description = '<a href="https://ajuda.example/">Guia</a> <a href="tel:190">Ligar</a>';
    sandbox.mockResponse(TICKET, {
      times: 1,
      transform: ({ data }: { data: object }) => ({ data: { ...data, description } }),
    });
    await open('/solutions-center');
    await openActivities(page);
    // The phone itself takes calls. Only the web page is opened by the app.
    for (const name of ['Ligar', 'Guia']) await page.getByRole('link', { name }).click();
    await expect
      .poll(() => phone.calls('InAppBrowser.openInExternalBrowser'))
      .toEqual([{ url: 'https://ajuda.example/' }]);

    await page.getByRole('button', { name: 'nota-fiscal.pdf' }).click();
    await expect.poll(() => phone.calls('FileOpener.open')).toHaveLength(1);
    expect(phone.calls('FileOpener.open')[0]).toMatchObject({ contentType: 'application/pdf' });
    phone.mockPlugin('FileOpener.open', () => {
      throw new Error('No viewer');
    });
    await page.getByRole('button', { name: 'leituras.csv' }).click();
    await expect(page.getByText('Erro ao efetuar download')).toBeVisible();
    // A phone asks its user for the camera only once or twice. An attachment must not use that up.
    expect(phone.calls('Camera.requestPermissions')).toEqual([]);
  });

  test('one tap sends one comment, though the connection breaks before the answer', async ({
    page,
    sandbox,
    open,
  }) => {
    await open('/solutions-center');
    await openActivities(page);
    sandbox.mockResponse(COMMENT, { failure: 'connection reset', isProcessed: true, times: 1 });
    await page.getByPlaceholder('Mensagem').fill('Ainda não liga');
    await page.getByRole('button', { name: 'Enviar' }).click();
    await expect(page.getByText('Comentário adicionado com sucesso')).toBeVisible();
    await expect(rows(page).filter({ hasText: 'Ainda não liga' })).toHaveCount(1);
  });
});
