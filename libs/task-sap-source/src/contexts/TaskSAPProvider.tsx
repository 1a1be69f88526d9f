import {
  fetchOnce,
  type LazyFetchContext,
  notify,
  type Requests,
  scanProduct,
  useReadonlyContext,
  useRequests,
} from '@mobile/feature-kit';
import { type Profile, useProfile } from '@mobile/my-profile-source';
import { PERMISSIONS } from '@mobile/ondra-br-common-components';
import { useScanner } from '@mobile/scanner-module-source';
import { createContext, type ReactNode, useCallback } from 'react';
import type { IPriceChange } from '../price-change';
import { fetchProduct } from './fetch-product';
import { findRequests } from './find-requests';

interface TaskSAP {
  requests: Requests<IPriceChange>;
  handleAnalytics: Profile['handleAnalytics'];
  /** Scans a product and opens the form for its new price. */
  handleScan(): void;
}

const Context = createContext({} as TaskSAP);

/** Holds the store's requests for the list and the pages that it opens. */
export function TaskSAPProvider({ children }: { children: ReactNode }) {
  const { store, hasPermByName, handleAnalytics } = useProfile();
  const scanner = useScanner();
  const storeId = store?.Loja.id;
  // Others see only some motives.
  const isManager = hasPermByName(PERMISSIONS.PRICE_CHANGE_REQUEST_MANAGEMENT);
  const find = useCallback(
    (context: LazyFetchContext) => findRequests(context, storeId ?? '', isManager),
    [storeId, isManager],
  );
  const requests = useRequests(storeId ? find : undefined);

  function handleScan() {
    if (!store) return notify('error', 'Não há loja selecionada');
    scanProduct(scanner, {
      route: '/tools/price-change/item',
      lookup: (code, handleError) =>
        fetchOnce(
          { because: 'A request goes out with what its form was opened with' },
          (readFrom) => fetchProduct(readFrom, code, store.Loja, handleError),
        ),
    });
  }
  return <Context value={{ requests, handleAnalytics, handleScan }}>{children}</Context>;
}

/** A copy: a page that sets a member of it changes nothing for the others. */
export const useTaskSAP = (): TaskSAP => useReadonlyContext(Context);
