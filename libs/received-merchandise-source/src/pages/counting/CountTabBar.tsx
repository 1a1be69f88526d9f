import { useNavigation } from '@mobile/feature-kit';
import { XTabBar, XTabBarContent, XTabBarItem } from '@team_tovi/kelpa';
import { EModes } from '../../routes';

/** Two icons below the count form. */
export function CountTabBar() {
  const { push, replace } = useNavigation();
  return (
    <XTabBar>
      <XTabBarContent>
        <XTabBarItem icon="home-outline" label="" name="Início" onClick={() => replace('/')} />
        <XTabBarItem
          icon="edit-2-outline"
          label=""
          name="Itens contados"
          onClick={() => push(EModes.InventoryListing)}
        />
      </XTabBarContent>
    </XTabBar>
  );
}
