import type { IPermissionAnswer, IStore } from '@mobile/ondra-br-common-components';
import { expect, test } from 'vitest';
import { updateSelectedStore } from './update-selected-store';

const STORED: IStore = { id: 'B031', Nome: 'Tambaú', region_id: 12, erp: 'sap', hojeFim: '22:00' };

const answer = (defaultStore?: Partial<IStore> | null, isFromToken?: boolean) =>
  ({ payload: { meta_data: { defaultStore } }, isFromToken }) as IPermissionAnswer;

/** `news` is what the kept record of the chosen store takes over from the answer. */
test.each<[string, IPermissionAnswer, news: Partial<IStore>]>([
  [
    'another region of it',
    answer({ id: 'B031', region_id: 13, hojeFim: '18:00' }),
    { region_id: 13 },
  ],
  ['other opening hours of it', answer({ id: 'B031', hojeFim: '18:00' }), {}],
  ['only a part of its record', answer({ id: 'B031', Nome: 'Tambaú', erp: null as never }), {}],
  ['another store as the user’s own', answer({ id: 'B034', region_id: 13 }), {}],
  [
    'nothing, and another region of it stands in the token',
    answer({ id: 'B031', region_id: 13 }, true),
    {},
  ],
  ['no store as the user’s own', answer(null), {}],
])('the chosen store when the service sends %s', (_, given, news) => {
  const selected = { Loja: STORED };
  const after = updateSelectedStore(given, selected);
  expect(after).toEqual({ Loja: { ...STORED, ...news } });
  expect(after === selected).toBe(Object.keys(news).length === 0);
});
