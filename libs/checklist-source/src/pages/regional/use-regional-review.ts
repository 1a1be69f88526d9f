import { withOverlay } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { useEffect, useEffectEvent, useState } from 'react';
import { useChecklist } from '../../contexts/use-checklist';
import { loadChecklists } from './load-checklists';

/** The day's figures of all stores that the user looks after, kept while they look into one of them. */
export function useRegionalReview() {
  const { userPerm, areRightsKnown, getOpenClosePermissions } = useProfile();
  const { isGeneral } = getOpenClosePermissions();
  const { revisionDate, statistics, setStatistics, setDomainStores } = useChecklist();
  const [hasFailed, setHasFailed] = useState(false);
  const [isLoaded, setIsLoaded] = useState(statistics.length > 0);

  async function load(date = revisionDate): Promise<void> {
    try {
      const reviewer = { ...userPerm.userDefinition, isGeneral };
      const day = await withOverlay('Por favor aguarde...', () => loadChecklists(reviewer, date));
      setDomainStores(day.domainStores);
      setStatistics(day.statistics);
      setHasFailed(day.hasFailed);
    } catch (error) {
      console.error((error as Error).message);
      setHasFailed(true);
    }
    setIsLoaded(true);
  }

  const open = useEffectEvent(() => {
    if (statistics.length === 0) void load();
  });
  useEffect(() => {
    if (areRightsKnown) open();
  }, [areRightsKnown]);
  return { isGeneral, isLoaded, hasFailed, load };
}
