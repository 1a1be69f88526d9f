import { visibleEntries } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { useResumeMenu } from '../neighbours';
import { managementMenu } from './management-menu';

/** What this user may look at across stores, and the facts that its entries are opened with. */
export function useManagementMenu() {
  const facts = useProfile();
  const { checklistMenu } = useResumeMenu();
  return { entries: visibleEntries(managementMenu(checklistMenu), facts), facts };
}
