import { fetchOnce } from '@mobile/feature-kit';
import type { IBrigadeEntry } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import { expect, test } from 'vitest';
import { playServices } from '../../../common-components/testing/play-services';
import { changeCollected, getCollected, removeFromDevice } from './collected';
import { readBrigade } from './find-or-update-brigade';

const entry = (HORA: string) =>
  ({ DATA: '20260303', HORA, SKU: '42', LOJA: 'B031' }) as IBrigadeEntry;

/** Asks the ERP for the product's entries. `meanwhile` runs before the answer comes. Gives what the device then has. */
async function collectedAfter(meanwhile: () => void, ET_LISTA: IBrigadeEntry[]) {
  playServices(() => {
    meanwhile();
    return { body: { E_CODSAP: '42', ET_LISTA } };
  });
  const code = { local: 'hall', type: 'sku', value: '42', store: 'B031', userAD: 'ana' } as const;
  await fetchOnce({ because: 'Nobody keeps it' }, (readFrom) => readBrigade(readFrom, code));
  return getCollected();
}

test('an entry that was added after the call stays when the ERP says that it has none', async () => {
  changeCollected(() => [entry('08')]);
  const add = () => changeCollected((entries) => [entry('12'), ...entries]);
  expect(await collectedAfter(add, [])).toEqual([entry('12')]);
});

test('an entry stays when the only one in the ERP’s answer was removed meanwhile', async () => {
  changeCollected(() => [entry('08'), entry('12')]);
  const remove = () => removeFromDevice(entry('08'));
  expect(await collectedAfter(remove, [entry('08')])).toEqual([entry('12')]);
});

test('a removed date doesn’t come back from an ERP that still lists it', async () => {
  changeCollected(() => [entry('08'), entry('12')]);
  removeFromDevice(entry('08'));
  const answer = [entry('08'), entry('12')];
  expect(await collectedAfter(() => {}, answer)).toEqual([entry('12')]);
  // The ERP may be a minute late. If it still lists the date half an hour later, the date counts again.
  clock.set(new Date(Date.now() + 30 * 60_000));
  expect(await collectedAfter(() => {}, answer)).toEqual(answer);
  clock.set();
});
