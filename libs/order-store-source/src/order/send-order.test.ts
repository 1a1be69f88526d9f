import { type IOrderItem, OrderStoreClient } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import { expect, test, vi } from 'vitest';
import { withItem } from './items';
import { getSendOutcome, type SupplyRouteResult, sendOrder } from './send-order';
import { findRoute } from './supply-routes';

const item = (type_collect: string, sku: string, more = {}) =>
  ({
    type_collect,
    sku_product: sku,
    ean_product: '',
    amount_collect: '2',
    conversion_factor: '12.000',
    ...more,
  }) as IOrderItem;

test('each supply route gets an order of its own, whatever became of the one before', async () => {
  clock.set(new Date('2026-03-02T01:30:00Z'));
  const create = vi.spyOn(OrderStoreClient, 'create');
  const steps: string[] = [];
  // The order by the route "L" always fails, the one by "D" is always created.
  let failure = 500;
  let isUnsent = false;
  create.mockImplementation(async ({ items }) => {
    steps.push(`send ${items[0]?.type_collect}`);
    return items[0]?.type_collect === 'L'
      ? { status: failure, data: undefined as never, message: '', isUnsent }
      : {
          status: 200,
          message: '',
          data: { ET_RETURN: [{ MESSAGE: 'Requisição Criada com sucesso', MESSAGE_V1: '0045' }] },
        };
  });
  const items = [item('D', '1'), item('L', '2'), item('L', '3', { amount_collect: '1.5' })];
  const send = () =>
    sendOrder(items, async ({ route }: SupplyRouteResult) => steps.push(`created ${route}`));
  expect(await send()).toMatchObject([
    { route: 'L', isUnknown: false },
    { route: 'D', cod: 45 },
  ]);
  expect(steps.splice(0)).toEqual(['send L', 'send D', 'created D']);
  expect(create.mock.calls[0]?.[0].items).toMatchObject([
    { sku_product: '2', amount_collect: '24.000' },
    { sku_product: '3', amount_collect: '18.000' },
  ]);
  const [sent] = create.mock.calls[1]?.[0].items ?? [];
  // The hour depends on the time zone in which the test runs.
  expect(sent?.time_request).toMatch(/^\d\d:30:00$/);

  failure = 504;
  expect(await send()).toMatchObject([
    { route: 'L', isUnknown: true },
    { route: 'D', cod: 45 },
  ]);
  // This time, the call for the route "L" reaches nobody. So the ERP can't have that order.
  isUnsent = true;
  expect(getSendOutcome(await send())).toBe('refused');
  clock.set();
});

const confirmed = { MESSAGE: 'Requisição 45 criada com sucesso', MESSAGE_V1: 45 };

test.each([
  // One of the messages has to say that the order was created. Without a list of messages, nobody knows.
  ['created', 200, { ET_RETURN: [{ MESSAGE: null }, null, confirmed] }],
  ['created', 200, { ET_RETURN: confirmed }],
  ['refused', 200, { ET_RETURN: [{ MESSAGE: 'Loja bloqueada' }] }],
  ['refused', 200, { ET_RETURN: [] }],
  ['refused', 500, { ET_RETURN: [confirmed] }],
  ['unknown', 200, { ET_RETURN: null }],
  ['unknown', 200, ''],
  ['unknown', 504, ''],
])('an order counts as %s after status %d with %j', async (reception, status, data) => {
  vi.spyOn(OrderStoreClient, 'create').mockResolvedValue({
    status,
    data: data as never,
    message: '',
  });
  const results = await sendOrder([item('L', '1')], async () => undefined);
  expect(getSendOutcome(results)).toBe(reception);
});

test('a product that is added again replaces its item, even if another package was scanned', () => {
  const listed = [item('L', '1'), item('L', '2')];
  const again = item('L', '2', { amount_collect: '5', ean_product: '789' });
  expect(withItem(listed, again)).toEqual([listed[0], again]);
  expect(withItem(listed, item('L', '3'))).toHaveLength(3);
});

test.each([
  ['DIRETO LOJA', 'L'],
  ['DIRETISSIMO', 'D'],
  // No store may order goods from the central stock so far.
  ['ESTOCADO', undefined],
  ['', undefined],
])('a product delivered as "%s" is ordered by the route %s', (delivery, via) => {
  expect(findRoute(delivery, 'B031')).toBe(via);
});
