import { XFooter, XTabBar, XTabBarContent, XTabBarItem } from '@team_tovi/kelpa';
import type { ReactNode } from 'react';
import { useParams } from 'react-router-dom';
import { useSales, useSession } from '../state/use-sales';
import { useWayHome } from '../state/use-way';
import { addStack } from '../storage/step-counter';

interface ActionBottomProps {
  /** For screens whose address names no context. */
  ctx?: string;
  hideButtonStore?: boolean;
  hideButtonList?: boolean;
  handleStore?(): void;
  update?(): unknown;
  /** Above the bar. */
  children?: ReactNode;
}

/** The bar at the lower edge of every sales screen. */
export function ActionBottom(props: ActionBottomProps) {
  const { hideButtonStore, hideButtonList, handleStore, update, children } = props;
  const { _translate, history, simulateReload, filters } = useSales();
  const { path } = useSession().session.settings;
  const { ctx = props.ctx } = useParams();
  const goHome = useWayHome();
  const { commercialMode } = filters.all;
  const openLists = () => {
    void addStack();
    history.push(`${path}/central-list/${ctx}`, { context: ctx });
  };
  return (
    <XFooter>
      {children}
      <XTabBar border="shadow">
        <XTabBarContent>
          <XTabBarItem icon="home-outline" label={_translate('ROOT') ?? ''} onClick={goHome} />
          {!commercialMode && !hideButtonStore && (
            <XTabBarItem icon="store-outline" label="Loja" onClick={() => handleStore?.()} />
          )}
          {commercialMode && !hideButtonList && (
            <XTabBarItem
              icon="clipboard-outline"
              label={_translate('LIST') ?? ''}
              onClick={openLists}
            />
          )}
          <XTabBarItem
            icon="refresh-cw-outline"
            label={_translate('UPDATE') ?? ''}
            onClick={() => {
              simulateReload();
              update?.();
            }}
          />
        </XTabBarContent>
      </XTabBar>
    </XFooter>
  );
}
