import { notify, useLazyFetch } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { AuditPriceClient, type IAuditedItem } from '@mobile/ondra-br-common-components';
import { createContext, type ReactNode, useCallback, useContext, useState } from 'react';

interface AuditedList {
  storeId: string;
  /** `undefined` after a failure. */
  list?: IAuditedItem[];
}

function useAuditState() {
  const { store, userAD, arePermissionsKnown } = useProfile();
  const storeId = store?.Loja.id;
  const [loaded, setLoaded] = useState<AuditedList>();
  // After a change of the store, the former one's items no longer count.
  const current = loaded?.storeId === storeId ? loaded : undefined;
  const fetchItems = useLazyFetch(
    async ({ readFrom, isLatest, isBackground }, login: string, storeId: string) => {
      const { status, data } = await readFrom(AuditPriceClient).find(login);
      if (!isLatest()) return;
      const hasFailed = status >= 400;
      if (isBackground && hasFailed) throw new Error('The audited items could not be loaded again');
      if (hasFailed) notify('error', 'Erro ao consultar itens auditados');
      const items = (data ?? []).filter((item) => item.product?.STORE === storeId);
      setLoaded({ storeId, list: hasFailed ? undefined : items });
    },
  );

  return {
    /** The items that the user has audited in this store. */
    listAudited: current?.list,
    hasFailed: current !== undefined && !current.list,
    /** Once the rights are checked, a user without a store has no list to wait for. */
    isLoading: !current && Boolean((storeId && userAD) || !arePermissionsKnown),
    fetchAudit: useCallback(async () => {
      if (userAD && storeId) await fetchItems(userAD, storeId);
    }, [fetchItems, userAD, storeId]),
  };
}

const AuditContext = createContext({} as ReturnType<typeof useAuditState>);

export const AuditProvider = ({ children }: { children: ReactNode }) => (
  <AuditContext value={useAuditState()}>{children}</AuditContext>
);

export const useAudit = () => useContext(AuditContext);
