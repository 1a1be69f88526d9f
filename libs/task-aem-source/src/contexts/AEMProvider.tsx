import { type Requests, useRequests } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { createContext, type ReactNode, useCallback, useContext } from 'react';
import type { IMinimumStockRequest } from '../minimum-stock-request';
import { findRequests } from './find-requests';

const AEMContext = createContext({} as Requests<IMinimumStockRequest>);

/** Keeps the store's requests while the user goes back and forth between them. */
export function AEMProvider({ children }: { children: ReactNode }) {
  const storeId = useProfile().store?.Loja.id;
  const find = useCallback((isQuiet: boolean) => findRequests(storeId ?? '', isQuiet), [storeId]);
  return <AEMContext value={useRequests(storeId ? find : undefined)}>{children}</AEMContext>;
}

export const useTaskAEM = (): Requests<IMinimumStockRequest> => ({ ...useContext(AEMContext) });
