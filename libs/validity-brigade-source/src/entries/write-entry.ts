import {
  type ReadFrom,
  storedPendingWrites,
  UnknownOutcomeError,
  unwrap,
  write,
} from '@mobile/feature-kit';
import { type IBrigadeInsertion, ValidityBrigadeClient } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import { getCollected, trackRemovalsFromNow } from './collected';
import { entryKey } from './entry-key';
import { deviceDay, fetchEntries, parseEntries } from './fetch-entries';
import { PLACES } from './places';

const DONE = 'Dados armazenados com sucesso';

/** If an entry agrees in all of these with one that got no answer, it is a second try of that one. */
const IDENTIFYING_FIELDS = [
  'I_DATA',
  'I_MATERIAL',
  'I_EAN11',
  'I_LOCAL',
  'I_VALIDADE',
  'I_QUANTIDADE',
] as const;

/** Today by the device's clock, by the store's and in UTC. Late in the evening they differ, and the ERP may use any. */
const possibleDays = () => {
  const others = [clock.todayDateString(), clock.now().toISOString().slice(0, 10)];
  return [deviceDay(), ...others.map((day) => day.replaceAll('-', ''))];
};

/**
 * Writes an expiry date to the ERP, once. If no answer comes, the product's entries are read to see whether it has
 * arrived. Gives the ERP's message, or `undefined` when the date wasn't written or nobody can tell.
 */
export async function writeEntry(entry: IBrigadeInsertion): Promise<string | undefined> {
  try {
    return await write<string, string[]>({
      retryKey: IDENTIFYING_FIELDS.map((name) => entry[name]).join(' '),
      pendingWrites: storedPendingWrites({ storeId: entry.I_LOJA, subject: 'validity brigade' }),
      hasConflict: { skippedBecause: 'Each count is an entry of its own' },
      note: () => findKnownKeys(entry),
      send: async (writeTo) =>
        unwrap(await writeTo(ValidityBrigadeClient).insertValidity({ params: entry }))?.E_MESSAGE ||
        DONE,
      findSent: async (knownKeys, readFrom) =>
        (await hasArrived(readFrom, entry, knownKeys)) ? DONE : undefined,
    });
  } catch (error) {
    console.error((error as Error).message);
    return undefined;
  }
}

/** The keys of the entries that the product had before, as far as this device has seen them. */
async function findKnownKeys({ I_LOJA, I_MATERIAL }: IBrigadeInsertion): Promise<string[]> {
  await ValidityBrigadeClient.ready; // it keeps the collected entries, too: now `getCollected` has them
  return getCollected()
    .filter(({ LOJA, SKU }) => LOJA === I_LOJA && Number(SKU) === Number(I_MATERIAL))
    .map(entryKey);
}

/** Whether the ERP has a new entry of today with this date and quantity. Raises when the ERP can't be asked. */
async function hasArrived(
  readFrom: ReadFrom,
  entry: IBrigadeInsertion,
  knownKeys: string[],
): Promise<boolean> {
  const { I_EAN11, I_MATERIAL, I_LOCAL, I_LOJA, I_USUARIO, I_VALIDADE, I_QUANTIDADE } = entry;
  // The ERP may still list what the user has just removed, and `knownKeys` no longer has it: it would look new.
  const isRemoved = trackRemovalsFromNow();
  const { status, data, message } = await fetchEntries(readFrom, {
    local: I_LOCAL === PLACES.hall.code ? 'hall' : 'deposit',
    type: I_EAN11 ? 'ean' : 'sku',
    value: I_EAN11 || I_MATERIAL,
    store: I_LOJA,
    userAD: I_USUARIO,
  });
  if (status >= 400) throw new UnknownOutcomeError(message);
  return parseEntries(data).some(
    (found) =>
      !knownKeys.includes(entryKey(found)) &&
      !isRemoved(found) &&
      possibleDays().includes(String(found.DATA)) &&
      found.VALIDADE === I_VALIDADE &&
      Number(found.QUANTIDADE) === Number(I_QUANTIDADE),
  );
}
