import { askBriefly, latest, notify } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { AuditPriceClient, type IAuditedItem } from '@mobile/ondra-br-common-components';
import { createContext, type ReactNode, useCallback, useContext, useRef, useState } from 'react';
import { MARKS, setMark, withMark, withOwedMarks } from '../raised-marks';

interface Found {
  storeId?: string;
  /** Nothing before the first answer. */
  list?: IAuditedItem[];
  hasFailed?: boolean;
}

const NOTHING: Found = {};

/** The newest question, answered or not; one that failed is to be asked again. */
interface Question {
  storeId: string;
  list: ReturnType<typeof findAudited>;
  /** What came of it, or of one before that is unanswered, for those who can't wait for long. */
  inTime?: ReturnType<typeof findAudited>;
  end: AbortController;
}

async function findAudited(
  login: string,
  storeId: string,
  end: AbortSignal,
): Promise<IAuditedItem[] | undefined> {
  const { status, data } = await AuditPriceClient.find(login, end);
  if (status >= 400) return undefined;
  return (data ?? []).filter((item) => item.product?.STORE === storeId).map(withOwedMarks);
}

function useAuditState() {
  const { store, userAD } = useProfile();
  const storeId = store?.Loja.id;
  const [found, setFound] = useState(NOTHING);
  const own = found.storeId === storeId ? found : NOTHING;
  const now = useRef(own);
  now.current = own;
  const [find] = useState(() =>
    latest(async (isNewest, login: string, storeId: string, end: AbortSignal) => {
      const list = await findAudited(login, storeId, end);
      if (!isNewest()) return list;
      if (!list) notify('error', 'Erro ao consultar itens auditados');
      setFound({ storeId, list: list ?? now.current.list, hasFailed: !list });
      return list;
    }),
  );
  const asked = useRef<Question>(undefined);
  const ask = useCallback((): Question | undefined => {
    if (!userAD || !storeId) return undefined;
    const before = asked.current;
    const end = new AbortController();
    const list = find(userAD, storeId, end.signal);
    const inTime = before?.storeId === storeId ? before.inTime : undefined;
    const question = { storeId, list, inTime, end };
    asked.current = question;
    // One that hangs would hold a connection that the next calls need.
    before?.end.abort();
    void question.list.then((list) => {
      if (!list && asked.current === question) asked.current = undefined;
    });
    return question;
  }, [find, userAD, storeId]);

  const change = (edit: (list: IAuditedItem[]) => IAuditedItem[]) =>
    setFound((before) => ({ ...before, list: before.list && edit(before.list) }));
  return {
    /** What the user has checked in this store, as last loaded. */
    listAudited: own.list,
    hasFailed: own.hasFailed ?? false,
    fetchAudit: useCallback(async () => void (await ask()?.list), [ask]),
    /** The same for whoever should know it before they write. Nobody waits long, nor a second time for one answer. */
    async knowAudited(): Promise<IAuditedItem[] | undefined> {
      const { list } = now.current;
      if (list) return list;
      const question = asked.current?.storeId === storeId ? asked.current : ask();
      if (question) question.inTime ??= askBriefly(question.list);
      return question?.inTime;
    },
    addAudited: (item: IAuditedItem) => change((list) => [item, ...list]),
    /** Notes on an item that a task was raised from it. */
    markRaised(item: IAuditedItem, kind: keyof typeof MARKS): void {
      const mark = MARKS[kind];
      change((list) =>
        list.map((other) => (other._id === item._id ? withMark(other, mark) : other)),
      );
      void setMark(item, mark);
    },
  };
}

const AuditContext = createContext({} as ReturnType<typeof useAuditState>);

export const Provider = ({ children }: { children: ReactNode }) => (
  <AuditContext value={useAuditState()}>{children}</AuditContext>
);

export const useAudit = () => useContext(AuditContext);
