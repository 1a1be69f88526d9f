import { useProfile } from '@mobile/my-profile-source';
import { useCallback } from 'react';
import type { IStockAdjustment } from '../stock-adjustment';
import { openPdfReport } from './open-pdf-report';

export function usePdfReport(tasks: IStockAdjustment[]): () => Promise<void> {
  const { store, handleAnalytics } = useProfile();
  return useCallback(async () => {
    if (store) await openPdfReport({ tasks, store: store.Loja, handleAnalytics });
  }, [tasks, store, handleAnalytics]);
}
