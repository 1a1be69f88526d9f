import { askOnce } from '@mobile/feature-kit';
import type { IBrigadeEntry } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import { expect, test } from 'vitest';
import { playServices } from '../../../common-components/testing/play-services';
import { changeCollected, collected, removeCollected } from './collected';
import { readBrigade } from './find-or-update-brigade';

const entry = (HORA: string) =>
  ({ DATA: '20260303', HORA, SKU: '42', LOJA: 'B031' }) as IBrigadeEntry;

/** What is collected after a look at the product, during which something happens. */
async function collectedAfter(meanwhile: () => void, ET_LISTA: IBrigadeEntry[]) {
  playServices(() => {
    meanwhile();
    return { body: { E_CODSAP: '42', ET_LISTA } };
  });
  const code = { local: 'hall', type: 'sku', value: '42', store: 'B031', userAD: 'ana' } as const;
  await askOnce({ because: 'Nobody keeps it' }, (from) => readBrigade(from, code));
  return collected();
}

test('that the ERP had none takes nothing away that was added since it was asked', async () => {
  changeCollected(() => [entry('08')]);
  const add = () => changeCollected((entries) => [entry('12'), ...entries]);
  expect(await collectedAfter(add, [])).toEqual([entry('12')]);
});

test('a date stays, though the ERP lists only another one, which was removed since it was asked', async () => {
  changeCollected(() => [entry('08'), entry('12')]);
  const remove = () => removeCollected(entry('08'));
  expect(await collectedAfter(remove, [entry('08')])).toEqual([entry('12')]);
});

test('a date that was removed a moment ago does not come back with an ERP that is behind', async () => {
  changeCollected(() => [entry('08'), entry('12')]);
  removeCollected(entry('08'));
  const answer = [entry('08'), entry('12')];
  expect(await collectedAfter(() => {}, answer)).toEqual([entry('12')]);
  // Half an hour later it is no delay any more.
  clock.set(new Date(Date.now() + 30 * 60_000));
  expect(await collectedAfter(() => {}, answer)).toEqual(answer);
  clock.set();
});
