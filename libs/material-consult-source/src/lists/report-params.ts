import type { ListParams } from './list-source';

const PHARMACY = 9;

/** The sales reports have codes of their own for pharmacies' products. */
export const salesSku = ({ sku, chosenStore }: ListParams): string =>
  chosenStore.format_id === PHARMACY ? `F${sku}` : sku;

/** The reports' address holds the login, so it can't be empty. */
export const reportLogin = ({ login }: ListParams): string => login || 'ADNotFound';
