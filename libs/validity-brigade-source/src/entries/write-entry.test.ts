import { storedPendingWrites } from '@mobile/feature-kit';
import type { IBrigadeEntry, IBrigadeInsertion } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { playServices } from '../../../common-components/testing/play-services';
import { changeCollected, removeFromDevice } from './collected';
import { writeEntry } from './write-entry';

vi.spyOn(console, 'error').mockImplementation(() => {});

const entry = {
  I_DATA: '20260303',
  I_LOJA: 'B031',
  I_MATERIAL: '42',
  I_EAN11: '789',
  I_LOCAL: 'S',
  I_VALIDADE: '20260401',
  I_QUANTIDADE: '12',
} as IBrigadeInsertion;

const listed = {
  DATA: '20260303',
  HORA: '220001',
  LOJA: 'B031',
  VALIDADE: '20260401',
  QUANTIDADE: '12.000',
};
const seenBefore = { ...listed, HORA: '180000' };

/**
 * Plays the ERP with its answers to `insert` and to `validate`, which lists the entries. A number is the status of a
 * failure. Returns a function that lists the calls that the ERP got, in order.
 */
function playErp(inserts: (object | number)[], lists: (object[] | number)[]) {
  const calls = playServices(({ path }) => {
    const answer = path.includes('insert') ? inserts.shift() : lists.shift();
    if (typeof answer === 'number') return { status: answer };
    return { body: Array.isArray(answer) ? { E_CODSAP: '042', ET_LISTA: answer } : (answer ?? {}) };
  });
  return () => calls.map(({ path }) => path.split('/').at(-1)).join(' ');
}

beforeEach(() => {
  // Late in the evening of São Paulo: in UTC it is the next day.
  clock.set(new Date('2026-03-04T01:30:00Z'));
  changeCollected(() => [{ ...seenBefore, SKU: '042' } as IBrigadeEntry]);
});
afterEach(async () => {
  clock.set();
  await storedPendingWrites({ storeId: 'B031', subject: 'validity brigade' }).clear();
});

// `message` is the message for the user: none if the date wasn't written. `steps` are the calls to the ERP.
test.each([
  {
    name: 'the ERP takes the date and says so',
    inserts: [{ E_MESSAGE: 'Brigada criada' }],
    lists: [],
    message: 'Brigada criada',
    steps: 'insert',
  },
  {
    name: 'the ERP takes the date without a message',
    inserts: [{}],
    lists: [],
    message: 'Dados armazenados com sucesso',
    steps: 'insert',
  },
  { name: 'the ERP refuses the date', inserts: [400], lists: [], steps: 'insert' },
  {
    name: 'the ERP fails and doesn’t list the date',
    inserts: [500],
    lists: [[]],
    steps: 'insert validate',
  },
  {
    name: 'the answer gets lost, but the ERP lists the date',
    inserts: [504],
    lists: [[listed]],
    message: 'Dados armazenados com sucesso',
    steps: 'insert validate',
  },
  {
    name: 'the answer gets lost, and the ERP lists only another date',
    inserts: [504],
    lists: [[{ ...listed, VALIDADE: '20260402' }]],
    steps: 'insert validate',
  },
  {
    name: 'the answer gets lost, and the ERP lists only an entry of yesterday',
    inserts: [504],
    lists: [[{ ...listed, DATA: '20260302' }]],
    steps: 'insert validate',
  },
  {
    name: 'the answer gets lost, and the ERP lists only the same count from earlier today',
    inserts: [504],
    lists: [[seenBefore]],
    steps: 'insert validate',
  },
])('writing an expiry date: $name', async ({ inserts, lists, message, steps }) => {
  const calls = playErp(inserts, lists);
  expect(await writeEntry(entry)).toBe(message);
  expect(calls()).toBe(steps);
});

test('an entry that was just removed, and that the ERP still lists, isn’t taken for the new one', async () => {
  removeFromDevice({ ...seenBefore, SKU: '042' } as IBrigadeEntry);
  playErp([504], [[seenBefore]]);
  expect(await writeEntry(entry)).toBeUndefined();
});

test('after a try without an answer, the ERP’s list is read before the date is sent again', async () => {
  // The list can be read only at the third try. It has the date, so that nothing is sent again.
  const calls = playErp([504, {}], [504, 500, [listed]]);
  expect(await writeEntry(entry)).toBeUndefined();
  expect(await writeEntry(entry)).toBeUndefined();
  expect(await writeEntry(entry)).toBe('Dados armazenados com sucesso');
  expect(calls()).toBe('insert validate validate validate');
  // The first date is settled. The same date once more is a new entry.
  expect(await writeEntry(entry)).toBe('Dados armazenados com sucesso');
  expect(calls()).toBe('insert validate validate validate insert');
});
