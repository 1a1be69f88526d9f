import { notify, useLazyFetch } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { AuditPriceClient, type IAuditedItem } from '@mobile/ondra-br-common-components';
import { createContext, type ReactNode, useCallback, useContext, useState } from 'react';

/** The audited items of a store, as last loaded. */
interface Found {
  storeId: string;
  /** `undefined` after a failure. */
  list?: IAuditedItem[];
}

function useAuditState() {
  const { store, userAD, arePermissionsKnown } = useProfile();
  const storeId = store?.Loja.id;
  const [found, setFound] = useState<Found>();
  // After a change of the store, the items of the store before no longer count.
  const own = found?.storeId === storeId ? found : undefined;
  const find = useLazyFetch(
    async ({ readFrom, isLatest, isBackground }, login: string, storeId: string) => {
      const { status, data } = await readFrom(AuditPriceClient).find(login);
      if (!isLatest()) return;
      const hasFailed = status >= 400;
      if (isBackground && hasFailed) throw new Error('The audited items could not be loaded again');
      if (hasFailed) notify('error', 'Erro ao consultar itens auditados');
      const items = (data ?? []).filter((item) => item.product?.STORE === storeId);
      setFound({ storeId, list: hasFailed ? undefined : items });
    },
  );

  return {
    /** The items that the user has audited in this store, as last loaded. */
    listAudited: own?.list,
    hasFailed: own !== undefined && !own.list,
    /** Whether the list is still being loaded. A user without a store has none to wait for. */
    isLoading: !own && Boolean((storeId && userAD) || !arePermissionsKnown),
    fetchAudit: useCallback(async () => {
      if (userAD && storeId) await find(userAD, storeId);
    }, [find, userAD, storeId]),
  };
}

const AuditContext = createContext({} as ReturnType<typeof useAuditState>);

export const Provider = ({ children }: { children: ReactNode }) => (
  <AuditContext value={useAuditState()}>{children}</AuditContext>
);

export const useAudit = () => useContext(AuditContext);
