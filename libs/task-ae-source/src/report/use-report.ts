import { useProfile } from '@mobile/my-profile-source';
import { useCallback } from 'react';
import type { IStockAdjustment } from '../stock-adjustment';
import { openReport } from './open-report';

export function useReport(tasks: IStockAdjustment[]): () => Promise<void> {
  const { store, handleAnalytics } = useProfile();
  return useCallback(async () => {
    if (store) await openReport({ tasks, store: store.Loja, handleAnalytics });
  }, [tasks, store, handleAnalytics]);
}
