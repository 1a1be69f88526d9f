import type { From } from '@mobile/feature-kit';
import type { IStore } from '@mobile/ondra-br-common-components';

/** The product whose lists are asked for, and on whose behalf. */
export interface Subject {
  sku: string;
  storeCode: string;
  unit?: string;
  /** The chosen store. */
  store: IStore;
  login?: string;
  /** Whoever looks the same product up again wants the figures of now. */
  visit: number;
}

/** One of the lists that are fetched for a product when the user asks for them. */
export interface ListSource<Row> {
  /** Raises when the service fails. */
  load(from: From, subject: Subject): Promise<Row[]>;
  failed: string;
  /** Told when there is nothing. */
  none?(subject: Subject): string;
  /** Stands in the place of the rows then, where the list doesn't say it itself. */
  empty?: { title: string; subtitle: string };
  /** Changes too often to be kept. */
  isAlwaysAsked?: boolean;
}
