import type { Subject } from './list-source';

const PHARMACY = 9;

/** The sales reports know the products of pharmacies under codes of their own. */
export const salesSku = ({ sku, store }: Subject): string =>
  store.format_id === PHARMACY ? `F${sku}` : sku;

/** Whom the sales reports are told as the asking user. */
export const reportLogin = ({ login }: Subject): string => login || 'ADNotFound';
