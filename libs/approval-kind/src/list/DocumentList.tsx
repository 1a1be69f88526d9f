import { useGoBack, useNavigation } from '@mobile/feature-kit';
import {
  XAlert,
  XFooter,
  XHeader,
  XPage,
  XTabBar,
  XTabBarContent,
  XTabBarItem,
  XText,
} from '@team_tovi/kelpa';
import { useEffect, useState } from 'react';
import { ACTIONS, actionsOf } from '../decisions/actions';
import { useKind } from '../kind/kind-context';
import { DEFAULT_ORDER } from '../rules/sort-approvals';
import { localize } from '../texts/localize';
import { ApprovalCards } from './ApprovalCards';
import { ApproveSelectedButton } from './ApproveSelectedButton';
import { BulkDialog } from './BulkDialog';
import { SelectionRow } from './SelectionRow';
import { useApprovalList } from './use-approval-list';

/** For so long an empty list stays blank, before it says that nothing waits. */
const EMPTY_LIST_DELAY_MS = 1000;

function useIsEmptyTextDelayed(): boolean {
  const [isEmptyTextDelayed, setIsEmptyTextDelayed] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setIsEmptyTextDelayed(false), EMPTY_LIST_DELAY_MS);
    return () => clearTimeout(timer);
  }, []);
  return isEmptyTextDelayed;
}

/** The ERP documents that wait for the user. */
export function DocumentList() {
  const { settings, state } = useKind();
  const list = useApprovalList(state.orderBy);
  const { search, setSearch, shown, selection, setActionToConfirm } = list;
  const { push } = useNavigation();
  const goBack = useGoBack();
  const isEmptyTextDelayed = useIsEmptyTextDelayed();
  // In the same order for all kinds, unlike the buttons on the cards.
  const actions = actionsOf(ACTIONS).filter((action) => settings.decisions[action]);
  return (
    <XPage>
      <XHeader
        title={settings.title}
        onBack={goBack}
        value={search}
        onChange={setSearch}
        filterTop
        hasFilter={state.orderBy !== DEFAULT_ORDER}
        onClickFilter={() => push(`${settings.path}/filter`)}
        sticky
      >
        {settings.notice && <XAlert type="info" title={settings.notice} />}
        {shown.length > 0 && (
          <SelectionRow {...list} canClear>
            <XText fontSize={11} style={{ flex: 1 }}>
              <XText weight="bold">
                {shown.length} {localize(shown.length > 1 ? 'ITEMS' : 'ITEM')}
              </XText>{' '}
              <XText color="dim">{localize('PENDING')}</XText>
            </XText>
          </SelectionRow>
        )}
      </XHeader>
      <ApprovalCards {...list} hidesEmptyText={isEmptyTextDelayed || !state.isLoaded} />
      {selection.isActive && settings.hasLargeApproveButton && <ApproveSelectedButton {...list} />}
      {selection.isActive && (
        <XFooter>
          <XTabBar border="shadow">
            <XTabBarContent>
              {actions.map((action) => (
                <XTabBarItem
                  key={action}
                  icon={ACTIONS[action].icon}
                  label={ACTIONS[action].label}
                  onClick={() => setActionToConfirm(action)}
                />
              ))}
            </XTabBarContent>
          </XTabBar>
        </XFooter>
      )}
      <BulkDialog {...list} />
    </XPage>
  );
}
