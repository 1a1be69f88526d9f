import { type LazyFetchContext, useRequests } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import type { ICompetitor } from '@mobile/ondra-br-common-components';
import { createContext, type ReactNode, useCallback, useContext, useState } from 'react';
import { useCompetitors } from '../competitors/use-competitors';
import { findUserRequests } from './find-user-requests';
import { useUnsentItems } from './use-unsent-items';

function useModuleState() {
  const { store, userAD, arePermissionsKnown } = useProfile();
  const storeId = store?.Loja.id;
  const find = useCallback(
    (context: LazyFetchContext) => findUserRequests(context, storeId ?? '', userAD ?? ''),
    [storeId, userAD],
  );
  const { list, load, hasFailed, add } = useRequests(storeId && userAD ? find : undefined);
  const [selectedCompetitor, setSelectedCompetitor] = useState<ICompetitor>();
  return {
    /** The user's own requests. `undefined` before the first answer, and before the user's rights are known. */
    listAPC: arePermissionsKnown ? list : undefined,
    loadTaskAPC: load,
    hasFailed,
    addRequest: add,
    /** The competitor whose prices the user is noting. */
    selectedCompetitor,
    setSelectedCompetitor,
    ...useCompetitors(store?.Loja ?? {}),
    ...useUnsentItems(storeId, selectedCompetitor),
  };
}

const TaskAPCContext = createContext({} as ReturnType<typeof useModuleState>);

/** What the pages share: the requests, the chosen competitor, and the items noted there. */
export const TaskAPCProvider = ({ children }: { children: ReactNode }) => (
  <TaskAPCContext value={useModuleState()}>{children}</TaskAPCContext>
);

export const useTaskAPC = () => useContext(TaskAPCContext);
