import { useIsLoadedAnew, usePageState, useRouteState, useSelection } from '@mobile/feature-kit';
import { UserClient } from '@mobile/ondra-br-common-components';
import { searchRows } from '@mobile/platform';
import { useEffect, useMemo, useState } from 'react';
import { useLocation } from 'react-router-dom';
import type { ApprovalAction } from '../approvals/create-approvals';
import { genMD5 } from '../approvals/identity';
import { useKind } from '../kind/kind-context';
import { sortApprovals } from '../rules/orders';

const NOTHING: ReadonlySet<string> = new Set();

/** What waits for the user who opened the list, as they look for it, and what they choose of it. */
export function useApprovalList() {
  const { settings, now, enter, decideAll } = useKind();
  const { orders, searchTexts } = settings;
  const { approvals, latecomers, orderBy } = now;
  const [search, setSearch] = usePageState('search', '');
  const { key: entry } = useLocation();
  const handed = useRouteState<{ userAD?: string }>();
  // Whoever is signed in by then: it may be another person.
  const userAD = useIsLoadedAnew() ? (UserClient.current().login ?? undefined) : handed?.userAD;
  useEffect(() => void enter(entry, userAD), [enter, entry, userAD]);

  const shown = useMemo(
    () => sortApprovals(searchRows(approvals, search, searchTexts), orderBy, orders, latecomers),
    [approvals, latecomers, search, orderBy, orders, searchTexts],
  );

  const selection = useSelection<object>({ items: approvals, keyOf: genMD5 });
  const { chosen, choose } = selection;
  const [asked, ask] = useState<ApprovalAction>();
  const [tried, setTried] = useState(NOTHING);

  return {
    search,
    setSearch,
    /** What is looked for, and in which order. */
    view: `${orderBy} ${search}`,
    shown,
    selection: {
      ...selection,
      /** Exactly what is shown: the search may hide some of what was chosen before. */
      chooseShown: () => choose(shown),
    },
    /** Chosen earlier, and maybe forgotten: the search hides it, or a decision on it has failed. */
    wasChosenBefore: (it: object) => !shown.includes(it) || tried.has(genMD5(it)),
    /** The decision that the user is about to take on all that they chose. */
    asked,
    ask,
    async decideChosen() {
      if (!asked || !chosen.length) return;
      ask(undefined);
      await decideAll(chosen, asked);
      setTried(new Set(chosen.map(genMD5)));
      selection.pause();
    },
  };
}

export type ApprovalList = ReturnType<typeof useApprovalList>;
