import { openEntry, useNavigation, usePreload, visibleEntries } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { XBox } from '@team_tovi/kelpa';
import { TOOLS_MENU } from '../menus/tools-menu';
import { ToolsButton } from './ToolsButton';

/** The home's tab "Ferramentas". */
export function TabTools({ isActive }: { isActive: boolean }) {
  const profile = useProfile();
  const navigation = useNavigation();
  const entries = visibleEntries(TOOLS_MENU, profile);
  usePreload(entries, isActive);
  return (
    <XBox gap="m">
      {entries.map((entry) => (
        <ToolsButton
          key={entry.title}
          title={entry.title}
          description={entry.description}
          src={entry.picture.src}
          onClick={() => openEntry(entry, profile, navigation)}
        />
      ))}
    </XBox>
  );
}
