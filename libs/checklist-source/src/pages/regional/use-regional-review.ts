import { noteReading, readAt, useLookUp } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { useEffect, useEffectEvent, useState } from 'react';
import { useChecklist } from '../../contexts/use-checklist';
import { loadChecklists, type Reviewer } from './load-checklists';

/** Loads the regional review. Its figures are kept while the user looks into one of the stores. */
export function useRegionalReview() {
  const { userPerm, areRightsKnown, getOpenClosePermissions } = useProfile();
  const { isGeneral } = getOpenClosePermissions();
  const { revisionDate, statistics, setStatistics, setDomainStores } = useChecklist();
  const [state, setState] = useState<'coming' | 'there' | 'failed'>(
    statistics.length > 0 ? 'there' : 'coming',
  );
  const fetchDay = useLookUp(
    async ({ from, isNewest, isRenewal }, reviewer: Reviewer, date: string) => {
      if (!isRenewal) {
        setState('coming');
        // The figures on the screen still belong to the day that was picked before.
        setStatistics([]);
      }
      const day = await loadChecklists(from, reviewer, date);
      if (!isNewest()) return;
      // The error ends the renewal, and the old figures stay on the screen.
      if (isRenewal && day.hasFailed) throw new Error('The figures could not be had anew');
      // Notes the time, from which `open` below knows how old the figures are.
      noteReading(day.statistics);
      setDomainStores(day.domainStores);
      setStatistics(day.statistics);
      setState(day.hasFailed ? 'failed' : 'there');
    },
  );

  const reviewer = { ...userPerm.userDefinition, isGeneral };
  const load = (date = revisionDate) => void fetchDay(reviewer, date);
  const open = useEffectEvent(() => {
    if (statistics.length === 0) load();
    // The user comes back from one of the stores: the figures are only loaded again if they have grown old.
    else fetchDay.resume(readAt(statistics), reviewer, revisionDate);
  });
  useEffect(() => {
    if (areRightsKnown) open();
  }, [areRightsKnown]);
  return { isGeneral, state, load };
}
