import { latest, useRenewal } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { useEffect, useEffectEvent, useState } from 'react';
import { useChecklist } from '../../contexts/use-checklist';
import { loadChecklists } from './load-checklists';

/** The day's figures of all stores that the user looks after, kept while they look into one of them. */
export function useRegionalReview() {
  const { userPerm, areRightsKnown, getOpenClosePermissions } = useProfile();
  const { isGeneral } = getOpenClosePermissions();
  const { revisionDate, statistics, setStatistics, setDomainStores } = useChecklist();
  const [state, setState] = useState<'coming' | 'there' | 'failed'>(
    statistics.length > 0 ? 'there' : 'coming',
  );
  const [fetchDay] = useState(() =>
    latest(async (isNewest, isRenewal: boolean, ...asked: Parameters<typeof loadChecklists>) => {
      if (!isRenewal) {
        setState('coming');
        // They would pass for those of the day that was picked.
        setStatistics([]);
      }
      const day = await loadChecklists(...asked);
      if (!isNewest() || (isRenewal && day.hasFailed)) return;
      setDomainStores(day.domainStores);
      setStatistics(day.statistics);
      setState(day.hasFailed ? 'failed' : 'there');
    }),
  );
  useEffect(() => fetchDay.drop, [fetchDay]);

  const load = (date = revisionDate, isRenewal = false) =>
    void fetchDay(isRenewal, { ...userPerm.userDefinition, isGeneral }, date);
  useRenewal(() => load(revisionDate, state === 'there'));
  const open = useEffectEvent(() => {
    if (statistics.length === 0) load();
  });
  useEffect(() => {
    if (areRightsKnown) open();
  }, [areRightsKnown]);
  return { isGeneral, state, load };
}
