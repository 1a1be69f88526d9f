import { type From, notify, useLookUp } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { AuditPriceClient, type IAuditedItem } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import { createContext, type ReactNode, useCallback, useContext, useRef, useState } from 'react';

/** The audited items of a store, as last loaded. */
interface Found {
  storeId?: string;
  /** `undefined` before the first answer. */
  list?: IAuditedItem[];
  hasFailed?: boolean;
}

const NOTHING: Found = {};

/** Milliseconds for which a loaded list may still lack an item that was just recorded. */
const LAG = 60_000;

/** The items that the user has audited in this store; `undefined` when they can't be read. */
async function findAudited(
  from: From,
  login: string,
  storeId: string,
): Promise<IAuditedItem[] | undefined> {
  const { status, data } = await from(AuditPriceClient).find(login);
  if (status >= 400) return undefined;
  return (data ?? []).filter((item) => item.product?.STORE === storeId);
}

function useAuditState() {
  const { store, userAD, areRightsKnown } = useProfile();
  const storeId = store?.Loja.id;
  const [found, setFound] = useState(NOTHING);
  // After a change of the store, the items of the store before no longer count.
  const own = found.storeId === storeId ? found : NOTHING;
  const latest = useRef(own);
  latest.current = own;
  /** The time at which each item of this visit was recorded, in milliseconds, by its id. */
  const recorded = useRef(new Map<string, number>());
  /** Adds items that were recorded a moment ago and that a loaded list still lacks. */
  function withRecorded(list: IAuditedItem[]): IAuditedItem[] {
    const time = clock.now().getTime();
    const isMissing = ({ _id }: IAuditedItem) =>
      time - (recorded.current.get(_id) ?? 0) < LAG && !list.some((it) => it._id === _id);
    return [...(latest.current.list?.filter(isMissing) ?? []), ...list];
  }
  const find = useLookUp(async ({ from, isNewest, isRenewal }, login: string, storeId: string) => {
    const answer = await findAudited(from, login, storeId);
    const list = answer && withRecorded(answer);
    if (!isNewest()) return list;
    if (isRenewal && !list) throw new Error('The audited items could not be loaded again');
    if (!list) notify('error', 'Erro ao consultar itens auditados');
    setFound({ storeId, list: list ?? latest.current.list, hasFailed: !list });
    return list;
  });
  /** The last request for the list: the store for which it was made, and the promise of its answer. */
  const asked = useRef<{ storeId: string; list: ReturnType<typeof findAudited> }>(undefined);
  const ask = useCallback(() => {
    if (!userAD || !storeId) return undefined;
    asked.current = { storeId, list: find(userAD, storeId) };
    return asked.current.list;
  }, [find, userAD, storeId]);

  return {
    /** The items that the user has audited in this store. `undefined` until they are loaded. */
    listAudited: own.list,
    hasFailed: own.hasFailed ?? false,
    /** Whether the list is still being loaded. A user without a store has none to wait for. */
    isComing: !own.list && !own.hasFailed && Boolean((storeId && userAD) || !areRightsKnown),
    fetchAudit: useCallback(async () => void (await ask()), [ask]),
    /**
     * Gives the list as soon as it is loaded. Before a product is recorded, the app must know whether it is in the
     * list.
     */
    async knowAudited(): Promise<IAuditedItem[] | undefined> {
      const { list, hasFailed } = latest.current;
      const isComing = asked.current?.storeId === storeId && !hasFailed;
      return list ?? (isComing ? asked.current?.list : ask());
    },
    addAudited(item: IAuditedItem): void {
      recorded.current.set(item._id, clock.now().getTime());
      setFound((before) => ({ ...before, list: before.list && [item, ...before.list] }));
    },
  };
}

const AuditContext = createContext({} as ReturnType<typeof useAuditState>);

export const Provider = ({ children }: { children: ReactNode }) => (
  <AuditContext value={useAuditState()}>{children}</AuditContext>
);

export const useAudit = () => useContext(AuditContext);
