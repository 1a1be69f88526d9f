import { visibleEntries } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { useResumeMenu } from '../other-modules';
import { managementMenu } from './management-menu';

/** The entries of the tab "Gestão" that this user may see, and the facts with which they are opened. */
export function useManagementMenu() {
  const facts = useProfile();
  const { checklistMenu } = useResumeMenu();
  return { entries: visibleEntries(managementMenu(checklistMenu), facts), facts };
}
