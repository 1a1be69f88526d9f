import { type From, notify } from '@mobile/feature-kit';
import type { IBrigadeEntry } from '@mobile/ondra-br-common-components';
import { collect } from './collect';
import { changeCollected, collected, watchRemovals } from './collected';
import { type BrigadeCode, entriesOf, lookUp } from './look-up';
import type { Place } from './places';

export const READING_FAILED = 'Erro ao consultar brigada de validade';

/** A product with its expiry dates in one place of a store. */
export interface IBrigadeProduct {
  /** As the ERP writes it. */
  sku: string;
  ean: string;
  local: Place;
  store: string;
  longName: string;
  /** Marked for a lower price. */
  rebaixa: boolean;
  grupoMerca: string;
  listBrigade: IBrigadeEntry[];
}

/** Reads a product's expiry dates, and keeps them on the device. Nothing when they can't be had. */
export async function readBrigade(
  from: From,
  code: BrigadeCode,
): Promise<IBrigadeProduct | undefined> {
  const isRemoved = watchRemovals();
  const before = collected();
  const { status, data, message } = await lookUp(from, code);
  if (status >= 400) {
    console.error(message);
    return undefined;
  }
  const listed = entriesOf(data);
  const found = listed.filter((entry) => !isRemoved(entry));
  // Where the user has removed all of it meanwhile, the ERP still hasn't said that it has none.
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

/** The same for who isn't about to be told otherwise. */
export async function findOrUpdateBrigade(
  from: From,
  code: BrigadeCode,
): Promise<IBrigadeProduct | undefined> {
  const found = await readBrigade(from, code);
  if (!found) notify('error', READING_FAILED);
  return found;
}

/** There may be thousands: a list that stays as it is isn't written again. */
function keep(looked: Parameters<typeof collect>[1]): void {
  const now = collected();
  if (collect(now, looked) !== now) changeCollected((entries) => collect(entries, looked));
}
