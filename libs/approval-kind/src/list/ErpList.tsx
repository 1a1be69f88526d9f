import { useGoBack, useNavigation } from '@mobile/feature-kit';
import {
  XAlert,
  XBox,
  XButton,
  XFooter,
  XHeader,
  XPage,
  XTabBar,
  XTabBarContent,
  XTabBarItem,
  XText,
} from '@team_tovi/kelpa';
import { useEffect, useState } from 'react';
import { ACTIONS, inBulkOrder } from '../decisions/actions';
import { useApproval } from '../kind/kind-context';
import { DEFAULT_ORDER } from '../rules/orders';
import { ApprovalCards } from './ApprovalCards';
import { ApproveChosen } from './ApproveChosen';
import { BulkQuestion } from './BulkQuestion';
import { type ApprovalList, useApprovalList } from './use-approval-list';

/** That nothing waits is said once the user has had the time to see the list arrive. */
const HOLD = 1000;

function useIsHeld(): boolean {
  const [isHeld, setIsHeld] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setIsHeld(false), HOLD);
    return () => clearTimeout(timer);
  }, []);
  return isHeld;
}

/** The ERP documents that wait for the user. */
export function ErpList() {
  const { settings, now, localize } = useApproval();
  const list = useApprovalList(now.orderBy);
  const { search, setSearch, shown, selection, ask } = list;
  const { push } = useNavigation();
  const goBack = useGoBack();
  const isHeld = useIsHeld();
  return (
    <XPage>
      <XHeader
        title={localize('MENU_TITLE')}
        onBack={goBack}
        value={search}
        onChange={setSearch}
        filterTop
        hasFilter={now.orderBy !== DEFAULT_ORDER}
        onClickFilter={() => push(`${settings.path}/filter`)}
        sticky
      >
        {shown.length > 0 && <SelectionRow shown={shown} selection={selection} />}
      </XHeader>
      <ApprovalCards {...list} isComing={isHeld || !now.isRead}>
        {settings.notice && (
          <XAlert type="info" title={localize(settings.notice)} style={{ marginBottom: 12 }} />
        )}
      </ApprovalCards>
      {selection.active && settings.hasLargeApprove && <ApproveChosen {...list} />}
      {selection.active && (
        <XFooter>
          <XTabBar border="shadow">
            <XTabBarContent>
              {inBulkOrder(settings.actions).map((action) => (
                <XTabBarItem
                  key={action}
                  icon={ACTIONS[action].icon}
                  label={localize(ACTIONS[action].label)}
                  onClick={() => ask(action)}
                />
              ))}
            </XTabBarContent>
          </XTabBar>
        </XFooter>
      )}
      <BulkQuestion {...list} />
    </XPage>
  );
}

function SelectionRow({ shown, selection }: Pick<ApprovalList, 'shown' | 'selection'>) {
  const { localize } = useApproval();
  const count = shown.length;
  const isAll = selection.chosen.length >= count;
  return (
    <XBox orientation="horizontal" verticalAlign="center" horizontalAlign="between" gap="s">
      {selection.active ? (
        <>
          <XButton
            type="outline"
            size="s"
            icon="x-outline"
            text={localize('LABEL_CANCEL')}
            onClick={selection.end}
          />
          <XButton
            type="clear"
            size="s"
            text={localize(isAll ? 'UNSELECT_ALL' : 'SELECT_ALL')}
            onClick={() => (isAll ? selection.choose([]) : selection.chooseShown())}
          />
        </>
      ) : (
        <>
          <XButton
            type="outline"
            size="s"
            text={localize('SELECT_ITENS')}
            onClick={selection.begin}
          />
          <XText fontSize={11}>
            <XText weight="bold">
              {count} {localize(count > 1 ? 'ITEMS' : 'ITEM')}
            </XText>{' '}
            <XText color="dim">{localize('PENDING')}</XText>
          </XText>
        </>
      )}
    </XBox>
  );
}
