import { GoogleCrashlytics } from '@mobile/older-clients';
import type { PageStore } from '../page-store';

/** Tells the user that an invoice could not be looked up, and reports the error. */
export function notifyFailedSearch(page: PageStore, error: unknown): void {
  page.showDialog({ title: 'Erro', message: 'Erro ao buscar a nota fiscal.' });
  if (error instanceof Error) void GoogleCrashlytics.setLogEvent(error, 'search-nfe');
}
