import type { IStore } from '@mobile/ondra-br-common-components';

/** Small stores, pharmacies and express stores have neither. */
const FORMATS_WITHOUT_BOTH = [7, 9, 11];

/** Whether an alert in this store can lead to a task for a stock adjustment or a new label. */
export const hasStockAndLabelTasks = (store?: Pick<IStore, 'format_id'>): boolean =>
  !FORMATS_WITHOUT_BOTH.includes(store?.format_id ?? 0);

/** In those stores the user changes a wrong label by hand, and reads this. */
export const LABEL_BY_HAND_TEXT = 'É necessário trocar a etiqueta de preço';
