import { GoogleCrashlytics } from '@mobile/older-clients';
import type { Page } from '../page-state';

/** Tells the user that an invoice could not be looked up, and reports the error. */
export function notifyFailedSearch(page: Page, error: unknown): void {
  page.showDialog({ title: 'Erro', message: 'Erro ao buscar a nota fiscal.' });
  if (error instanceof Error) void GoogleCrashlytics.setLogEvent(error, 'search-nfe');
}
