import { useRouteState, useSelection, useWasReloaded } from '@mobile/feature-kit';
import { UserClient } from '@mobile/ondra-br-common-components';
import { searchRows } from '@mobile/platform';
import { useEffect, useMemo, useState } from 'react';
import { useLocation } from 'react-router-dom';
import type { ApprovalAction } from '../approvals/create-approval-source';
import { genMD5 } from '../approvals/gen-md5';
import { useKind } from '../kind/kind-context';
import { type OrderBy, sortApprovals } from '../rules/sort-approvals';

const NO_IDS: ReadonlySet<string> = new Set();

/** A list of approvals, as the user has searched and ordered it, and what they have chosen. */
export function useApprovalList(orderBy: OrderBy) {
  const { settings, state, openList, decideAll } = useKind();
  const { sortFields, searchTexts } = settings;
  const { approvals } = state;
  const [search, setSearch] = useState('');
  const { key: historyEntry } = useLocation();
  const routeState = useRouteState<{ userAD?: string }>();
  // The center hands over the user's login. After a reload, somebody else may be signed in, so it is asked for anew. Who
  // came by the address has none, and sees no list.
  const userAD = useWasReloaded() ? (UserClient.current().login ?? undefined) : routeState?.userAD;
  // A user who comes back to the same entry finds the list as it was.
  useEffect(() => void openList(historyEntry, userAD), [openList, historyEntry, userAD]);

  const shown = useMemo(
    () => sortApprovals(searchRows(approvals, search, searchTexts), orderBy, sortFields),
    [approvals, search, orderBy, sortFields, searchTexts],
  );

  const selection = useSelection<object>({ items: approvals, keyOf: genMD5 });
  const { selected, select } = selection;
  const [actionToConfirm, setActionToConfirm] = useState<ApprovalAction>();
  /** `genMD5` of all that the last decision was about. Those still listed have failed. */
  const [lastDecidedIds, setLastDecidedIds] = useState(NO_IDS);

  return {
    search,
    setSearch,
    /** When it changes, the list is read from its top. */
    scrollResetKey: `${orderBy} ${search}`,
    shown,
    selection: {
      ...selection,
      /** Chooses only what is shown: the search may hide some of what was chosen before. */
      selectShown: () => select(shown),
    },
    /** Whether the user may have forgotten that they chose this one before the present search or try. */
    mayBeForgotten: (it: object) => !shown.includes(it) || lastDecidedIds.has(genMD5(it)),
    /** For all that the user chose. */
    actionToConfirm,
    setActionToConfirm,
    async decideSelected() {
      if (!actionToConfirm || !selected.length) return;
      setActionToConfirm(undefined);
      await decideAll(selected, actionToConfirm);
      setLastDecidedIds(new Set(selected.map(genMD5)));
      // Hides the checkboxes. What has failed stays chosen for another try.
      selection.pause();
    },
  };
}

export type ApprovalList = ReturnType<typeof useApprovalList>;
