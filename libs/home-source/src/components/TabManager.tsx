import { openEntry, useNavigation, usePreload, visibleEntries } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { XBox, XCard, XPullToRefresh } from '@team_tovi/kelpa';
import { type ManagementFacts, managementMenu } from '../menus/management-menu';
import { neighbours, useResumeMenu } from '../neighbours';

/** What managers look at across stores. */
export function TabManager({ isActive }: { isActive: boolean }) {
  const profile = useProfile();
  const navigation = useNavigation();
  const { checklistMenu } = useResumeMenu();
  const facts: ManagementFacts = {
    ...profile,
    findManagement: neighbours.stockAdjustment?.findManagement,
  };
  const entries = visibleEntries(managementMenu(checklistMenu), facts);
  usePreload(entries, isActive);
  return (
    <XPullToRefresh>
      <XBox gap="m">
        {entries.map((entry) => (
          <XCard
            key={entry.title}
            {...entry.picture}
            title={entry.title}
            disabled={entry.disabled?.(facts)}
            onClick={() => openEntry(entry, facts, navigation)}
          />
        ))}
      </XBox>
    </XPullToRefresh>
  );
}
