import { APP_ORIGIN, type IProduct } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import brigade from '@mobile/validity-brigade-source';
import { getExpiryDay } from './validity';
import type { IValidityAlert } from './validity-alert';

interface BrigadeCount {
  task: IValidityAlert;
  quantity: number;
  product?: IProduct;
  /** The store's id. */
  store?: string;
  /** The user's directory login. */
  userAD?: string;
}

const withoutHyphens = (day: string) => day.replaceAll('-', '');

/** Writes the count of units into the ERP. Gives the ERP's message, or undefined after a failure. */
export async function writeBrigade(counted: BrigadeCount): Promise<string | undefined> {
  const { task, quantity, product, store, userAD } = counted;
  if (!product || !store || !userAD) return undefined;
  const ean = String(product.ean || '');
  const sku = String(product.sku || '');
  const message = await brigade.writeEntry({
    I_ORIGEM: APP_ORIGIN,
    // For alerts the ERP wants the day in UTC, late in the evening tomorrow's. The brigade tool sends the phone's.
    I_DATA: withoutHyphens(clock.now().toISOString().slice(0, 10)),
    I_DESCMERCA: product.longName ?? '',
    I_EAN11: ean,
    I_GRUPO_MERCA: product.generalGroup ?? '',
    // The sales floor ("Salão").
    I_LOCAL: 'S',
    I_LOJA: store,
    I_MATERIAL: sku,
    I_QUANTIDADE: String(quantity),
    I_USUARIO: userAD,
    I_VALIDADE: withoutHyphens(getExpiryDay(task)),
    I_REMOVIDO: '', // always empty from this app
  });
  if (message === undefined) return undefined;
  // The brigade tool's list on this device is updated without waiting for it.
  const code = ean
    ? ({ type: 'ean', value: ean } as const)
    : ({ type: 'sku', value: sku } as const);
  void brigade.updateBrigade({ ...code, local: 'hall', store, userAD });
  return message;
}
