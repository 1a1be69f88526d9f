import { fetchedAt, markFetched, useLazyFetch } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { useEffect, useEffectEvent, useState } from 'react';
import { useChecklist } from '../../contexts/use-checklist';
import { loadChecklists, type Reviewer } from './load-checklists';

/** Loads the regional review. Its figures are kept while the user looks into one of the stores. */
export function useRegionalReview() {
  const { userPerm, arePermissionsKnown, getOpenClosePermissions } = useProfile();
  const { isGeneral } = getOpenClosePermissions();
  const { revisionDate, statistics, setStatistics, setDomainStores } = useChecklist();
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>(
    statistics.length > 0 ? 'loaded' : 'loading',
  );
  const fetchDay = useLazyFetch(
    async ({ readFrom, isLatest, isBackground }, reviewer: Reviewer, date: string) => {
      if (!isBackground) {
        setState('loading');
        // The figures on the screen belong to the day picked before.
        setStatistics([]);
      }
      const day = await loadChecklists(readFrom, reviewer, date);
      if (!isLatest()) return;
      // The error ends the refresh, and the old figures stay on the screen.
      if (isBackground && day.hasFailed) throw new Error('The figures could not be refreshed');
      // Notes the time, from which `open` below knows how old the figures are.
      markFetched(day.statistics);
      setDomainStores(day.domainStores);
      setStatistics(day.statistics);
      setState(day.hasFailed ? 'failed' : 'loaded');
    },
  );

  const reviewer = { ...userPerm.userDefinition, isGeneral };
  const load = (date = revisionDate) => void fetchDay(reviewer, date);
  const open = useEffectEvent(() => {
    if (statistics.length === 0) load();
    // Back from one of the stores: the figures are only loaded again if they have grown old.
    else fetchDay.refreshWhenStale(fetchedAt(statistics), reviewer, revisionDate);
  });
  useEffect(() => {
    if (arePermissionsKnown) open();
  }, [arePermissionsKnown]);
  return { isGeneral, state, load };
}
