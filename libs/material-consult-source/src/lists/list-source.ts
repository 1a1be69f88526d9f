import type { ReadFrom } from '@mobile/feature-kit';
import type { IStore } from '@mobile/ondra-br-common-components';

export interface ListParams {
  sku: string;
  /** The store for which the product was looked up. */
  storeCode: string;
  /** The product's basic unit. */
  unit?: string;
  chosenStore: IStore;
  login?: string;
  /** Counts the look-ups. When the user looks the same product up again, its lists load anew. */
  visit: number;
}

/** One of the lists about a product. */
export interface ListSource<Row> {
  /** Raises when the service fails. */
  load(readFrom: ReadFrom, params: ListParams): Promise<Row[]>;
  /** Stands among the placeholders. */
  loadingText: string;
  errorText: string;
  emptyNotification?(params: ListParams): string;
  /** Stands in place of missing rows. If absent, the tab's own content says that there are none. */
  emptyState?: { title: string; subtitle: string };
  /** Each time its tab opens. */
  isFetchedAtEachOpening?: boolean;
}
