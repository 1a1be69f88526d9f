import {
  type IBrigadeEntry,
  type IBrigadeInsertion,
  ValidityBrigadeClient,
} from '@mobile/ondra-br-common-components';
import { clock, jsonKey, NO_ANSWER } from '@mobile/platform';
import { entryKey } from './entry-key';
import { deviceDay, entriesOf, lookUp } from './look-up';

/** Sent, but no answer has come yet. Lies on the device, so that an app that was ended meanwhile asks first. */
interface Attempt {
  entry: IBrigadeInsertion;
  /** The product's entries from before, by their keys. */
  known: string[];
}

const DONE = 'Dados armazenados com sucesso';

const attempts = jsonKey<Attempt[]>('@brigadeAttempts', []);

const IDENTITY = [
  'I_LOJA',
  'I_MATERIAL',
  'I_EAN11',
  'I_LOCAL',
  'I_VALIDADE',
  'I_QUANTIDADE',
] as const;
const isSame = (a: IBrigadeInsertion, b: IBrigadeInsertion) =>
  IDENTITY.every((name) => a[name] === b[name]);

/** Once a day has passed, the same count is a new one. */
const isOfToday = ({ entry }: Attempt) => today().includes(entry.I_DATA);

/** The device's, the store's and, late in the evening, already the next: whichever the ERP goes by. */
const today = () => {
  const others = [clock.todayDateString(), clock.now().toISOString().slice(0, 10)];
  return [deviceDay(), ...others.map((day) => day.replaceAll('-', ''))];
};

/**
 * Writes an expiry date to the ERP, once: where an answer is missing, the product's entries tell whether it is there.
 * Gives the ERP's words; nothing when it wasn't written.
 */
export async function writeEntry(entry: IBrigadeInsertion): Promise<string | undefined> {
  const earlier = (await attempts.read()).find((it) => isOfToday(it) && isSame(it.entry, entry));
  const isThere = earlier && (await hasArrived(earlier));
  if (isThere) return settle(entry, DONE);
  // Sent blindly, it might stand there twice.
  if (earlier && isThere === undefined) return undefined;

  const attempt = earlier ?? { entry, known: await knownEntries(entry) };
  if (!earlier) await attempts.change((all) => [...all.filter(isOfToday), attempt]).catch(() => {});
  const { status, data } = await ValidityBrigadeClient.insertValidity(entry);
  if (status < 400) return settle(entry, data?.E_MESSAGE || DONE);
  if (status !== NO_ANSWER) return settle(entry, undefined);
  return (await hasArrived(attempt)) ? settle(entry, DONE) : undefined;
}

/** It is known now what has become of it. */
async function settle<Outcome>(entry: IBrigadeInsertion, outcome: Outcome): Promise<Outcome> {
  await attempts.change((all) => all.filter((it) => !isSame(it.entry, entry))).catch(() => {});
  return outcome;
}

async function knownEntries({ I_LOJA, I_MATERIAL }: IBrigadeInsertion): Promise<string[]> {
  await ValidityBrigadeClient.ready;
  return ValidityBrigadeClient.get('COLLECTEDS', [] as IBrigadeEntry[])
    .filter(({ LOJA, SKU }) => LOJA === I_LOJA && Number(SKU) === Number(I_MATERIAL))
    .map(entryKey);
}

/** Whether the ERP has a new entry of today with this date and quantity; nothing when it doesn't tell. */
async function hasArrived({ entry, known }: Attempt): Promise<boolean | undefined> {
  const { I_EAN11, I_MATERIAL, I_LOCAL, I_LOJA, I_USUARIO, I_VALIDADE, I_QUANTIDADE } = entry;
  const { status, data } = await lookUp({
    local: I_LOCAL === 'S' ? 'hall' : 'deposit',
    type: I_EAN11 ? 'ean' : 'sku',
    value: I_EAN11 || I_MATERIAL,
    store: I_LOJA,
    userAD: I_USUARIO,
  });
  if (status >= 400) return undefined;
  return entriesOf(data).some(
    (found) =>
      !known.includes(entryKey(found)) &&
      today().includes(found.DATA) &&
      found.VALIDADE === I_VALIDADE &&
      Number(found.QUANTIDADE) === Number(I_QUANTIDADE),
  );
}
