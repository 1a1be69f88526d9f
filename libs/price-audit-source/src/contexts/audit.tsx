import { latest, notify, withOverlay } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { AuditPriceClient, type IAuditedItem } from '@mobile/ondra-br-common-components';
import { createContext, type ReactNode, useCallback, useContext, useState } from 'react';

interface Found {
  storeId?: string;
  /** Nothing after a failure. */
  list?: IAuditedItem[];
}

function useAuditState() {
  const { store, userAD } = useProfile();
  const storeId = store?.Loja.id;
  const [found, setFound] = useState<Found>();
  const [find] = useState(() =>
    latest(async (isNewest, login: string, storeId: string) => {
      const { status, data } = await withOverlay('Buscando...', () => AuditPriceClient.find(login));
      if (!isNewest()) return;
      const list =
        status < 400 ? (data ?? []).filter((item) => item.product?.STORE === storeId) : undefined;
      if (!list) notify('error', 'Erro ao consultar itens auditados');
      setFound({ storeId, list });
    }),
  );
  const fetchAudit = useCallback(async () => {
    if (userAD && storeId) await find(userAD, storeId);
  }, [find, userAD, storeId]);

  const own = found && found.storeId === storeId ? found : undefined;
  return {
    /** What the user has checked in this store, as last loaded. */
    listAudited: own?.list,
    hasFailed: own !== undefined && !own.list,
    fetchAudit,
  };
}

const AuditContext = createContext({} as ReturnType<typeof useAuditState>);

export const Provider = ({ children }: { children: ReactNode }) => (
  <AuditContext value={useAuditState()}>{children}</AuditContext>
);

export const useAudit = () => useContext(AuditContext);
