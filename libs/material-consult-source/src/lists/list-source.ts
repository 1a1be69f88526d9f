import type { ReadFrom } from '@mobile/feature-kit';
import type { IStore } from '@mobile/ondra-br-common-components';

/** The product whose lists are asked for, and on whose behalf. */
export interface Subject {
  sku: string;
  storeCode: string;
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
  load(readFrom: ReadFrom, subject: Subject): Promise<Row[]>;
  /** Stands among the placeholders until the rows come. */
  waiting: string;
  /** The notice after a failure. */
  failed: string;
  /** The notice when there are no rows. */
  none?(subject: Subject): string;
  /** Stands in place of the rows when there are none. If absent, the tab's own content says that there are none. */
  empty?: { title: string; subtitle: string };
  /** Loads each time that its tab opens, since it changes often. */
  isAlwaysAsked?: boolean;
}
