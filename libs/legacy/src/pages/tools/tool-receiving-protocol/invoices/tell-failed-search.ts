import { GoogleCrashlytics } from '@mobile/older-clients';
import type { Page } from '../page-state';

/** Tells the user that an invoice could not be looked up, and reports the error. */
export function tellFailedSearch(page: Page, error: unknown): void {
  page.tell({ title: 'Erro', message: 'Erro ao buscar a nota fiscal.' });
  if (error instanceof Error) void GoogleCrashlytics.setLogEvent(error, 'search-nfe');
}
