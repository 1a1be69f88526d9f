import { GoogleCrashlytics } from '@mobile/older-clients';
import type { PageStore } from '../page-store';

export function notifyFailedSearch(page: PageStore, error: unknown): void {
  page.showDialog({ title: 'Erro', message: 'Erro ao buscar a nota fiscal.' });
  if (error instanceof Error) void GoogleCrashlytics.setLogEvent(error, 'search-nfe');
}
