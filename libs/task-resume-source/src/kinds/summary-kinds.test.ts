import type { ITask } from '@mobile/ondra-br-common-components';
import { expect, test } from 'vitest';
import { summaryKind } from './summary-kinds';
import type { ISummaryTask } from './summary-task';

const TASK = {
  product_name: 'CAFÉ DO SÍTIO',
  store: 'B031',
  created_at: '2026-03-05T01:07:09.000Z',
  current_price: 12.5,
  stock: 4,
  unit: 'KG',
} as ITask;

/** What a row shows: its fields as "name value", and the texts of its lower tags. */
function rowOf(type: string, fields: Partial<ISummaryTask>) {
  const row = summaryKind(type)?.row({ ...TASK, type, ...fields } as ISummaryTask) ?? {};
  const { states, upperStates, ...shown } = { store: TASK.store, ...row };
  return {
    shown: Object.entries(shown)
      .filter(([, value]) => value !== undefined)
      .map(([name, value]) => `${name} ${value}`.replace('\u00a0', ' '))
      .join(', '),
    tags: (states ?? []).map(({ text }) => text).join(', '),
  };
}

const NAMED = 'store B031, productDescription Café do Sítio';

// The columns: the kind, what its task has besides `TASK`, and the row's fields and tags. `TASK_KINDS` has the codes of
// the kinds with their titles. Dates are shown three hours earlier than the service sends them, in UTC.
test.each<[string, Partial<ISummaryTask>, string, string]>([
  ['rg', { curve: 'A', flag_promo: true }, `${NAMED}, stock 4, unit KG, curve A`, 'Promoção'],
  ['asv', { stock: -2 }, `${NAMED}, stock -2, unit KG, priceCurrent R$ 12,50`, 'Estoque negativo'],
  ['asv', { stock: undefined }, `${NAMED}, unit KG, priceCurrent R$ 12,50`, 'Sem estoque'],
  ['are', { flag_no_stock: true }, `${NAMED}, stock 4, unit KG`, 'Item Faltante, Sem estoque'],
  [
    'ae',
    { internal_status: 'AWAIT_DECISION', weight_variable: true },
    `${NAMED}, stock 4, unit KG, weightVariable true`,
    'Gerente de loja',
  ],
  ['ee', { origin: 'LCM' }, `${NAMED}, price R$ 12,50`, 'Auditoria de LCM'],
  ['ee', { current_price: 0 }, `${NAMED}, price R$ 0,00`, ''],
  ['ee', { current_price: null }, `${NAMED}, price -`, ''],
  [
    'lcm',
    { price_pdv_apd_old: 9, price_pdv_club_old: 8, price_types: [2, 3] },
    `${NAMED}, priceOld R$ 9,00, priceCurrent -`,
    'APD, Clube',
  ],
  [
    'lp',
    { internal_status: 'NOT_VIEWED' },
    'productDescription Café do Sítio, stock 4, unit KG',
    'Não visualizado',
  ],
  [
    'aem',
    { minimum_stock_proposed: 6, stock: 0 },
    'store B031, qty 6, unit KG, date 04/03/2026 22:07',
    'Sem estoque',
  ],
  [
    'sap',
    { state: 'PENDING', request: { motive_type: 'bad_quality' } },
    'date 04/03/2026',
    'Pendente, Baixa qualidade',
  ],
  ['sap', { created_at: undefined, state: 'PENDING' }, 'date ', 'Pendente'],
  [
    'apc',
    { competitor_description: 'Mercadinho', price_competitor: 0 },
    'competitor Mercadinho, competitorPrice -, ourPrice R$ 12,50, date 04/03/2026 22:07:09',
    '',
  ],
])('the summary shows a task of the kind %s with %j', (type, fields, shown, tags) => {
  expect(rowOf(type, fields)).toEqual({ shown, tags });
});
