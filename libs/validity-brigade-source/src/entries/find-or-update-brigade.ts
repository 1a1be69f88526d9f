import { notify, type ReadFrom } from '@mobile/feature-kit';
import type { IBrigadeEntry } from '@mobile/ondra-br-common-components';
import { changeCollected, collected, watchRemovals } from './collected';
import { type BrigadeCode, entriesOf, lookUp } from './look-up';
import type { Place } from './places';
import { updateCollected } from './update-collected';

export const READING_FAILED = 'Erro ao consultar brigada de validade';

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

/** Reads a product's expiry dates from the ERP, and keeps them on the device. Gives `undefined` when that fails. */
export async function readBrigade(
  readFrom: ReadFrom,
  code: BrigadeCode,
): Promise<IBrigadeProduct | undefined> {
  const isRemoved = watchRemovals();
  const before = collected();
  const { status, data, message } = await lookUp(readFrom, code);
  if (status >= 400) {
    console.error(message);
    return undefined;
  }
  const listed = entriesOf(data);
  const found = listed.filter((entry) => !isRemoved(entry));
  // An empty list would tell `keep` that the ERP has no entry of the product at all. So `keep` isn't called when the
  // list is empty only because the user has just removed the entries in it.
  if (found.length > 0 || listed.length === 0) {
    keep({ SKU: data.E_CODSAP, LOJA: code.store, found, before });
  }
  return {
    sku: data.E_CODSAP,
    ean: data.E_EAN11,
    local: code.local,
    store: code.store,
    longName: data.E_DESCMERCA,
    rebaixa: data.E_REBAIXA === 'S',
    grupoMerca: data.E_GRUPO_MERCA ?? '',
    listBrigade: found,
  };
}

/** Does what `readBrigade` does, and tells the user of a failure. */
export async function findOrUpdateBrigade(
  readFrom: ReadFrom,
  code: BrigadeCode,
): Promise<IBrigadeProduct | undefined> {
  const found = await readBrigade(readFrom, code);
  if (!found) notify('error', READING_FAILED);
  return found;
}

/**
 * Puts the answer into the collected entries. There may be thousands, so they are written only if something changes.
 */
function keep(looked: Parameters<typeof updateCollected>[1]): void {
  const now = collected();
  if (updateCollected(now, looked) !== now)
    changeCollected((entries) => updateCollected(entries, looked));
}
