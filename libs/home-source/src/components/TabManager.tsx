import { openEntry, useNavigation, usePreload } from '@mobile/feature-kit';
import { XBox, XCard, XPullToRefresh } from '@team_tovi/kelpa';
import { useManagementMenu } from '../menus/use-management-menu';

/** The home's tab "Gestão": what managers look at, also across stores. */
export function TabManager({ isActive }: { isActive: boolean }) {
  const navigation = useNavigation();
  const { entries, facts } = useManagementMenu();
  usePreload(entries, isActive);
  return (
    // Moves like the tab of the tasks when it is pulled, and has nothing to refresh.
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
