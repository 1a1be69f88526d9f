import { notify, type ReadFrom } from '@mobile/feature-kit';
import type { IBrigadeEntry } from '@mobile/ondra-br-common-components';
import { changeCollected, getCollected, trackRemovalsFromNow } from './collected';
import { type BrigadeQuery, fetchEntries, parseEntries } from './fetch-entries';
import type { Place } from './places';
import { updateCollected } from './update-collected';

export const READ_ERROR = 'Erro ao consultar brigada de validade';

/** A product with its expiry dates in one place of a store. */
export interface IBrigadeProduct {
  /** With the leading zeros of the ERP. */
  sku: string;
  ean: string;
  local: Place;
  store: string;
  longName: string;
  /** Whether the ERP marks the product for a lower price. */
  rebaixa: boolean;
  grupoMerca: string;
  listBrigade: IBrigadeEntry[];
}

/** Reads a product's expiry dates, and keeps them on the device. Gives `undefined` when that fails. */
export async function readBrigade(
  readFrom: ReadFrom,
  query: BrigadeQuery,
): Promise<IBrigadeProduct | undefined> {
  const isRemoved = trackRemovalsFromNow();
  const collectedBefore = getCollected();
  const { status, data, message } = await fetchEntries(readFrom, query);
  if (status >= 400) {
    console.error(message);
    return undefined;
  }
  const listed = parseEntries(data);
  const found = listed.filter((entry) => !isRemoved(entry));
  // With entries, an answer counts for one place; an empty one has `saveCollected` drop the product's entries in the
  // whole store. That must not happen only because the user has just removed what was listed.
  if (found.length > 0 || listed.length === 0) {
    saveCollected({ SKU: data.E_CODSAP, LOJA: query.store, found, collectedBefore });
  }
  return {
    sku: data.E_CODSAP,
    ean: data.E_EAN11,
    local: query.local,
    store: query.store,
    longName: data.E_DESCMERCA,
    rebaixa: data.E_REBAIXA === 'S',
    grupoMerca: data.E_GRUPO_MERCA ?? '',
    listBrigade: found,
  };
}

/** Like `readBrigade`, but tells the user of a failure. In spite of its name it changes nothing in the ERP. */
export async function findOrUpdateBrigade(
  readFrom: ReadFrom,
  query: BrigadeQuery,
): Promise<IBrigadeProduct | undefined> {
  const found = await readBrigade(readFrom, query);
  if (!found) notify('error', READ_ERROR);
  return found;
}

/** There may be thousands of entries, so they are written only if something changes. */
function saveCollected(fetched: Parameters<typeof updateCollected>[1]): void {
  const now = getCollected();
  if (updateCollected(now, fetched) !== now)
    changeCollected((entries) => updateCollected(entries, fetched));
}
