import { XFooter, XTabBar, XTabBarContent, XTabBarItem } from '@team_tovi/kelpa';
import type { ReactNode } from 'react';
import { useParams } from 'react-router-dom';
import type { BottomBarItem } from '../settings';
import { useSales, useSession } from '../state/use-sales';
import { useGoHome } from '../state/use-sales-navigation';
import { useApplicableFilters } from '../state/use-screen';
import { countStepForward } from '../storage/step-counter';

interface ActionBottomProps {
  /** The context for which "Lista" opens the user's lists, where the address names none. */
  ctx?: string;
  hideButtonStore?: boolean;
  hideButtonList?: boolean;
  /** Opens the store choice. */
  handleStore?(): void;
  /** Fetches the figures again. */
  update?(): unknown;
  /** Above the bar. */
  children?: ReactNode;
}

/** The bar at the lower edge of the sales screens. */
export function ActionBottom(props: ActionBottomProps) {
  const { hideButtonStore, hideButtonList, handleStore, update, children } = props;
  const { _translate, history, simulateReload } = useSales();
  const { path, bottomBarItems } = useSession().session.settings;
  const { ctx = props.ctx } = useParams();
  const goHome = useGoHome();
  const { commercialMode } = useApplicableFilters();
  const openLists = () => {
    void countStepForward();
    // Only other apps read the route's state.
    history.push(`${path}/central-list/${ctx}`, { context: ctx });
  };
  const items: Record<BottomBarItem, ReactNode> = {
    home: (
      <XTabBarItem
        key="home"
        icon="home-outline"
        label={_translate('ROOT') ?? ''}
        onClick={goHome}
      />
    ),
    store: !commercialMode && !hideButtonStore && (
      <XTabBarItem key="store" icon="store-outline" label="Loja" onClick={() => handleStore?.()} />
    ),
    lists: commercialMode && !hideButtonList && (
      <XTabBarItem
        key="lists"
        icon="clipboard-outline"
        label={_translate('LIST') ?? ''}
        onClick={openLists}
      />
    ),
    update: (
      <XTabBarItem
        key="update"
        icon="refresh-cw-outline"
        label={_translate('UPDATE') ?? ''}
        onClick={() => {
          simulateReload();
          update?.();
        }}
      />
    ),
  };
  return (
    <XFooter>
      {children}
      <XTabBar border="shadow">
        <XTabBarContent>{bottomBarItems.map((item) => items[item])}</XTabBarContent>
      </XTabBar>
    </XFooter>
  );
}
