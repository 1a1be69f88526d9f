import {
  type LazyFetchContext,
  type Requests,
  useReadonlyContext,
  useRequests,
} from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { createContext, type ReactNode, useCallback } from 'react';
import type { IMinimumStockRequest } from '../minimum-stock-request';
import { findRequests } from './find-requests';

interface StoreRequests {
  /** The store's requests. `undefined` before the first answer. */
  tasks: Requests<IMinimumStockRequest>['list'];
  fetchTasks: Requests<IMinimumStockRequest>['load'];
  hasFailed: boolean;
  /** Lists a request that was just sent. */
  addRequest: Requests<IMinimumStockRequest>['add'];
}

const AEMContext = createContext({} as StoreRequests);

/** Holds the requests for the list and the pages that it opens. */
export function AEMProvider({ children }: { children: ReactNode }) {
  const storeId = useProfile().store?.Loja.id;
  const find = useCallback(
    (context: LazyFetchContext) => findRequests(context, storeId ?? ''),
    [storeId],
  );
  const { list, load, hasFailed, add } = useRequests(storeId ? find : undefined);
  return (
    <AEMContext value={{ tasks: list, fetchTasks: load, hasFailed, addRequest: add }}>
      {children}
    </AEMContext>
  );
}

export const useTaskAEM = (): StoreRequests => useReadonlyContext(AEMContext);
