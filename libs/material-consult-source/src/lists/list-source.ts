import type { ReadFrom } from '@mobile/feature-kit';
import type { IStore } from '@mobile/ondra-br-common-components';

/** Which product a list is about, and for whom it is loaded. */
export interface ListParams {
  sku: string;
  /** The store for which the product was looked up. */
  storeCode: string;
  /** The basic unit. Tasks name their product by it and the SKU. */
  unit?: string;
  /** The chosen store. */
  store: IStore;
  login?: string;
  /** Counts the look-ups. When the user looks the same product up again, its lists load anew. */
  visit: number;
}

/** One of the lists about a product: how it is loaded, and what the user is told when there is nothing. */
export interface ListSource<Row> {
  /** Raises when the service fails. */
  load(readFrom: ReadFrom, params: ListParams): Promise<Row[]>;
  /** Stands among the placeholders until the rows come. */
  loadingText: string;
  /** The notification after a failure. */
  errorText: string;
  /** The notification when there are no rows. */
  emptyNotification?(params: ListParams): string;
  /** Stands in place of the rows when there are none. If absent, the tab's own content says that there are none. */
  emptyState?: { title: string; subtitle: string };
  /** Loaded each time that its tab opens, since it changes often. */
  isAlwaysRefetched?: boolean;
}
