import { useRouteState, useSelection, useWasReloaded } from '@mobile/feature-kit';
import { UserClient } from '@mobile/ondra-br-common-components';
import { searchRows } from '@mobile/platform';
import { useEffect, useMemo, useState } from 'react';
import { useLocation } from 'react-router-dom';
import type { ApprovalAction } from '../approvals/create-approvals';
import { genMD5 } from '../approvals/identity';
import { useKind } from '../kind/kind-context';
import { type OrderBy, sortApprovals } from '../rules/sort-approvals';

const NOTHING: ReadonlySet<string> = new Set();

/** A list of approvals: what the user's search leaves of it, in their order, and what they have chosen in it. */
export function useApprovalList(orderBy: OrderBy) {
  const { settings, state, enter, decideAll } = useKind();
  const { sortFields, searchTexts } = settings;
  const { approvals } = state;
  const [search, setSearch] = useState('');
  const { key: entry } = useLocation();
  const handed = useRouteState<{ userAD?: string }>();
  // The center hands over the login. After a reload that is still there, though another person may have signed in.
  const userAD = useWasReloaded() ? (UserClient.current().login ?? undefined) : handed?.userAD;
  useEffect(() => void enter(entry, userAD), [enter, entry, userAD]);

  const shown = useMemo(
    () => sortApprovals(searchRows(approvals, search, searchTexts), orderBy, sortFields),
    [approvals, search, orderBy, sortFields, searchTexts],
  );

  const selection = useSelection<object>({ items: approvals, keyOf: genMD5 });
  const { selected, select } = selection;
  const [bulkAction, setBulkAction] = useState<ApprovalAction>();
  /** The identities of all on which the user has taken the last decision. */
  const [tried, setTried] = useState(NOTHING);

  return {
    search,
    setSearch,
    /** Changes with the search and the order: then the list is read from its top. */
    scrollResetKey: `${orderBy} ${search}`,
    shown,
    selection: {
      ...selection,
      /** Chooses what is shown and nothing else: the search may hide some of what was chosen before. */
      selectShown: () => select(shown),
    },
    /** The user may have forgotten that this one is chosen: the search hides it, or a decision on it has failed. */
    wasSelectedBefore: (it: object) => !shown.includes(it) || tried.has(genMD5(it)),
    /** The decision about which the user is being asked, for all that they chose. */
    bulkAction,
    setBulkAction,
    async decideSelected() {
      if (!bulkAction || !selected.length) return;
      setBulkAction(undefined);
      await decideAll(selected, bulkAction);
      setTried(new Set(selected.map(genMD5)));
      // What has failed stays chosen for another try.
      selection.pause();
    },
  };
}

export type ApprovalList = ReturnType<typeof useApprovalList>;
