import { askOnce } from '@mobile/feature-kit';
import type { IBrigadeEntry } from '@mobile/ondra-br-common-components';
import { expect, test } from 'vitest';
import { playServices } from '../../../common-components/testing/play-services';
import { changeCollected, collected } from './collected';
import { readBrigade } from './find-or-update-brigade';

const entry = (HORA: string) =>
  ({ DATA: '20260303', HORA, SKU: '42', LOJA: 'B031' }) as IBrigadeEntry;

test('that the ERP had none takes nothing away that was added since it was asked', async () => {
  changeCollected(() => [entry('08')]);
  playServices(() => {
    changeCollected((entries) => [entry('12'), ...entries]);
    return { body: { E_CODSAP: '42', ET_LISTA: [] } };
  });
  const code = { local: 'hall', type: 'sku', value: '42', store: 'B031', userAD: 'ana' } as const;
  await askOnce({ because: 'Nobody keeps it' }, (from) => readBrigade(from, code));
  expect(collected()).toEqual([entry('12')]);
});
