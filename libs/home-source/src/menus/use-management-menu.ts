import { visibleEntries } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { useChecklistReviews } from '../other-modules';
import { managementMenu } from './management-menu';

/** The entries of the tab "Gestão" that this user may see, and the facts with which they are opened. */
export function useManagementMenu() {
  const facts = useProfile();
  const { checklistMenu: reviews } = useChecklistReviews();
  return { entries: visibleEntries(managementMenu(reviews), facts), facts };
}
