import type { IPermissionAnswer, IStore } from '@mobile/ondra-br-common-components';
import { expect, test } from 'vitest';
import { storeAfter } from './store-after';

const HELD: IStore = { id: 'B031', Nome: 'Tambaú', region_id: 12, erp: 'sap', hojeFim: '22:00' };

const answer = (defaultStore?: Partial<IStore> | null, isFromToken?: boolean) =>
  ({ payload: { meta_data: { defaultStore } }, isFromToken }) as IPermissionAnswer;

test.each<[string, IPermissionAnswer, Partial<IStore>]>([
  ['in another region', answer({ id: 'B031', region_id: 13, hojeFim: '18:00' }), { region_id: 13 }],
  ['with other hours', answer({ id: 'B031', hojeFim: '18:00' }), {}],
  ['of which less is told', answer({ id: 'B031', Nome: 'Tambaú', erp: null as never }), {}],
  ['that another is the own one of', answer({ id: 'B034', region_id: 13 }), {}],
  ['of which only the token tells', answer({ id: 'B031', region_id: 13 }, true), {}],
  ['of somebody without one', answer(null), {}],
])('a chosen store %s', (_, given, news) => {
  const chosen = { Loja: HELD };
  const after = storeAfter(given, chosen);
  expect(after).toEqual({ Loja: { ...HELD, ...news } });
  expect(after === chosen).toBe(Object.keys(news).length === 0);
});
