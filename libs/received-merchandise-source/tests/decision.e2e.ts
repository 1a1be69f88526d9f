import type { IInvoiceItem } from '@mobile/ondra-br-common-components';
import { button, clickButton, expect, test } from '@sandbox/test';
import { aRecord } from '../testing/a-line';
import { CONSULT, count, FINISH, HUB, openProduct, quantity, REFUSE, search } from './receipt';

test('a finished invoice leaves no pages in the history, and a double tap doesn’t finish an invoice', async ({
  page,
  open,
  sandbox,
}) => {
  await open('/');
  await page.getByRole('tab', { name: 'Ferramentas' }).click();
  for (const card of ['Recepção de mercadoria', 'Recebimento de mercadoria']) {
    await page.getByRole('button', { name: card }).click();
  }
  await search(page, '4500081204', '88434');
  await clickButton(page, 'Contar');
  await count(page, sandbox.product('plain').ean, '36');
  await count(page, sandbox.product('onOffer').ean, '6');
  await openProduct(page, sandbox.product('longName').ean);
  await quantity(page).fill('12');
  // The next page has "Finalizar contagem" in the same place. The second tap must not press it.
  await button(page, 'Concluir').dblclick({ delay: 60 });
  // While an invoice is being finished, its list can't be changed.
  await clickButton(page, 'Seleção múltipla');
  await clickButton(page, 'Cancelar');

  await clickButton(page, 'Finalizar contagem');
  await expect(page.getByText('Nota fiscal enviada para processamento!')).toBeVisible();
  expect(new URL(page.url()).pathname).toBe(HUB);
  await expect(page.getByRole('heading', { name: 'Recepção de mercadoria' })).toBeVisible();
  await clickButton(page, 'Tela anterior');
  await expect(page).toHaveURL(/\/$/);
  await expect(page.getByRole('tab', { name: 'Ferramentas' })).toBeVisible();
  expect(sandbox.received(FINISH)).toHaveLength(1);
});

test('an invoice is sent with unchanged numbers, and the service’s answer is shown whether it is a text or a list', async ({
  page,
  sandbox,
  open,
}) => {
  sandbox.mockResponse(CONSULT, {
    transform: ({ items, ...answer }) => ({
      ...answer,
      // The service sends a list with a single code sometimes as that code alone.
      items: items.slice(0, 1).map(({ refs: [refs], sku: [sku], ...item }: IInvoiceItem) => ({
        ...item,
        refs,
        sku,
        invoiceItemQuantity: 24,
        line: 10,
      })),
    }),
  });
  sandbox.mockResponse(FINISH, {
    status: 400,
    body: { message: ['Pedido bloqueado.', 'Fale com o CD.'] },
  });
  await open('/receiving-merchandise');
  await search(page, '4500081204', '88434');
  await clickButton(page, 'Contar');
  await count(page, sandbox.product('plain').ean, '24', 'Concluir');
  await clickButton(page, 'Finalizar contagem');
  const failure = 'Pedido bloqueado. Fale com o CD.';
  await expect(page.getByText(failure, { exact: true })).toBeVisible();
  const [line] = sandbox.received(FINISH)[0]?.body.NfDetail ?? [];
  expect(line).toMatchObject({ invoiceItemQuantity: 24, line: 10, countedItemQuantity: '24.000' });

  sandbox.mockResponse(REFUSE, { body: { message: 'Dados salvos.' } });
  await open('/receiving-merchandise');
  await search(page, '4500081204', '88434');
  await clickButton(page, 'Recusar NF');
  await clickButton(page, 'Avaria no transporte');
  await clickButton(page, 'Confirmar');
  await expect(page.getByText('Nota fiscal rejeitada com sucesso!')).toBeVisible();
});

test('the next invoice can be counted while the refusal of the last one has no answer', async ({
  page,
  sandbox,
  open,
}) => {
  await open('/receiving-merchandise');
  const slow = sandbox.holdResponse(REFUSE);
  await search(page, '4500081201', '88431');
  await clickButton(page, 'Recusar NF');
  await clickButton(page, 'Avaria no transporte');
  await clickButton(page, 'Confirmar');
  await slow.arrived();
  await page.goBack();
  await search(page, '4500081204', '88434');
  await clickButton(page, 'Contar');
  await openProduct(page, sandbox.product('plain').ean);
  await expect(quantity(page)).toBeVisible();
  slow.release();
  await expect(page.getByText('NF 88431: Nota fiscal rejeitada com sucesso!')).toBeVisible();
  await expect(quantity(page)).toBeVisible();
  await quantity(page).fill('36');
  await clickButton(page, 'Contar próximo');
  await expect.poll(() => sandbox.received('POST /store')).toHaveLength(1);
});

test('a product that loads late isn’t opened for a user who has left the list', async ({
  page,
  sandbox,
  open,
}) => {
  await open('/receiving-merchandise');
  await search(page, '4500081204', '88434');
  await clickButton(page, 'Contar');
  await count(page, sandbox.product('plain').ean, '36');
  await page.goBack();
  await clickButton(page, 'Itens contados');
  await clickButton(page, 'Finalizar contagem');
  await clickButton(page, 'Recontar');
  const slow = sandbox.holdResponse('POST /v1/find/one');
  await page
    .getByRole('button')
    .filter({ hasText: sandbox.product('longName').name })
    .click();
  await slow.arrived();
  await page.goBack();
  const answer = page.waitForResponse(/find\/one/);
  slow.release();
  await (await answer).finished();
  await clickButton(page, 'Seleção múltipla');
  await expect(page.getByText('0 Itens selecionados')).toBeVisible();
});

test('an invoice is decided without its earlier count only if the user agrees', async ({
  page,
  sandbox,
  open,
}) => {
  await open('/receiving-merchandise');
  await search(page, '4500081204', '88434');
  await clickButton(page, 'Contar');
  await count(page, sandbox.product('plain').ean, '36');
  await expect.poll(() => sandbox.received('POST /store')).toHaveLength(1);
  // While the phone has unsent counts, it would restore them by itself.
  const unsent = () =>
    page.evaluate(() =>
      ['@RMUnsent', '@RMUnsentNewest'].map((key) => localStorage[`CapacitorStorage.${key}`]),
    );
  await expect.poll(unsent).toEqual(['{}', '{}']);

  const restore = sandbox.mockResponse('GET /find', { status: 500 });
  await open('/receiving-merchandise');
  await search(page, '4500081204', '88434');
  await clickButton(page, 'Contar');
  await count(page, sandbox.product('onOffer').ean, '6');
  await page.goBack();
  await clickButton(page, 'Itens contados');
  await clickButton(page, 'Finalizar contagem');
  await expect(page.getByRole('dialog')).toContainText('Falta a contagem anterior');
  await clickButton(page, 'Continuar sem ela');
  await expect(page.getByRole('dialog')).toContainText('não foram contabilizados');
  await clickButton(page, 'Recontar');
  await clickButton(page, 'Tela anterior');

  restore();
  await clickButton(page, 'Finalizar contagem');
  await expect(page.getByText('A contagem anterior foi carregada.')).toBeVisible();
  await expect(page.getByText('2 Itens por resolver')).toBeVisible();
  expect(sandbox.received(FINISH)).toEqual([]);
});

test('goods that a colleague may have counted meanwhile go back to the supplier only if the user agrees', async ({
  page,
  sandbox,
  open,
}) => {
  await open('/receiving-merchandise');
  await search(page, '4500081204', '88434');
  await clickButton(page, 'Contar');
  await count(page, sandbox.product('plain').ean, '36');
  await count(page, sandbox.product('onOffer').ean, '6', 'Concluir');
  await clickButton(page, 'Finalizar contagem');
  await clickButton(page, 'Recontar');
  await clickButton(page, 'Concluir');
  await page.getByRole('button', { name: 'Selecione' }).click();
  await clickButton(page, 'Embalagem violada');
  await clickButton(page, 'Concluir');

  const restore = sandbox.mockResponse('GET /find', { status: 500 });
  await clickButton(page, 'Gerar notas');
  await expect(page.getByRole('dialog')).toContainText('Falta a contagem anterior');
  restore();
  const theirs = aRecord(Number(sandbox.product('longName').sku), '12');
  sandbox.mockResponse('GET /find', { transform: ({ data }) => ({ data: [...data, theirs] }) });
  await clickButton(page, 'Tentar novamente');
  await expect(page.getByText('A contagem anterior foi carregada.')).toBeVisible();
  expect(sandbox.received(FINISH)).toEqual([]);
});
