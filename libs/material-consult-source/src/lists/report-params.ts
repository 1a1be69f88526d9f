import type { ListParams } from './list-source';

const PHARMACY = 9;

/** The sales reports know the products of pharmacies under codes of their own. */
export const salesSku = ({ sku, store }: ListParams): string =>
  store.format_id === PHARMACY ? `F${sku}` : sku;

/** The user for whom the sales reports are made. Their address holds the login, so it can't be empty. */
export const reportLogin = ({ login }: ListParams): string => login || 'ADNotFound';
