import type { IStore } from '@mobile/ondra-br-common-components';

/** Small stores, pharmacies and express stores: nobody there has tasks to adjust the stock or to print labels. */
const FORMATS_WITHOUT_TASKS = [7, 9, 11];

/** Whether an alert in this store can lead to a task for a stock adjustment or a new label. */
export const hasStockAndLabelTasks = (store?: Pick<IStore, 'format_id'>): boolean =>
  !FORMATS_WITHOUT_TASKS.includes(store?.format_id ?? 0);

/** Read by users in a store without tasks for labels: they change a wrong label by hand. */
export const LABEL_BY_HAND_TEXT = 'É necessário trocar a etiqueta de preço';
