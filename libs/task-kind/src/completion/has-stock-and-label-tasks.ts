import type { IStore } from '@mobile/ondra-br-common-components';

/** Small stores, pharmacies and express stores: nobody there has tasks to adjust the stock or to print labels. */
const FORMATS_WITHOUT_TASKS = [7, 9, 11];

export const hasStockAndLabelTasks = (store?: Pick<IStore, 'format_id'>): boolean =>
  !FORMATS_WITHOUT_TASKS.includes(store?.format_id ?? 0);

/** For stores without tasks for labels. */
export const LABEL_BY_HAND_TEXT = 'É necessário trocar a etiqueta de preço';
