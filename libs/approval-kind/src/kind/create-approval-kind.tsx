import { createFlow } from '@mobile/feature-kit';
import { type ReactNode, useEffect, useState } from 'react';
import { subscribeToDecisions } from '../approvals/decided';
import { ActionModal } from '../decisions/ActionModal';
import { ErrorModal } from '../decisions/ErrorModal';
import { ApprovalDetail } from '../detail/ApprovalDetail';
import { DocumentList } from '../list/DocumentList';
import { OrderList } from '../list/OrderList';
import { SortPage } from '../list/SortPage';
import type { ApprovalKindSettings } from './approval-kind-settings';
import { createKindState } from './create-kind-state';
import { KindContext } from './kind-context';

const LIST_PAGES = { DocumentList, OrderList };

/** The screens of a kind of approvals. */
export function createApprovalKind<Approval extends object>(
  settings: ApprovalKindSettings<Approval>,
) {
  const { path, source, detail } = settings;

  function Provider({ children }: { children: ReactNode }) {
    const [kind] = useState(() => ({ ...createKindState(settings), settings }));
    useEffect(() => subscribeToDecisions(kind.removeDecided), [kind]);
    return (
      <KindContext value={kind}>
        {children}
        <ErrorModal />
        <ActionModal />
      </KindContext>
    );
  }

  return createFlow({
    path,
    Provider,
    routes: {
      '': LIST_PAGES[source.listPage],
      // Orders are sorted in a dialog.
      ...(source.listPage === 'DocumentList' && { '/filter': SortPage }),
      ...(detail && { '/detail': ApprovalDetail }),
    },
  });
}
