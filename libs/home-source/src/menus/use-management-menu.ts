import { visibleEntries } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { neighbours, useResumeMenu } from '../neighbours';
import { type ManagementFacts, managementMenu } from './management-menu';

/** What this user may look at across stores, and the facts that its entries are opened with. */
export function useManagementMenu() {
  const profile = useProfile();
  const { checklistMenu } = useResumeMenu();
  const facts: ManagementFacts = {
    ...profile,
    findManagement: neighbours.stockAdjustment?.findManagement,
  };
  return { entries: visibleEntries(managementMenu(checklistMenu), facts), facts };
}
