import { useLeavePage, useNavigation } from '@mobile/feature-kit';
import {
  XBody,
  XBox,
  XDivider,
  XFooter,
  XHeader,
  XPage,
  XTabBar,
  XTabBarContent,
  XTabBarItem,
} from '@team_tovi/kelpa';
import { useState } from 'react';
import { ACTIONS, actionsOf } from '../decisions/actions';
import { useKind } from '../kind/kind-context';
import { titleOf } from '../rules/name-of';
import { localize } from '../texts/localize';
import { ApprovalItemDetail } from './ApprovalItemDetail';
import { Attachments } from './Attachments';

/** All that there is to know of one approval, and what can be decided. */
export function ApprovalDetail() {
  const { settings, state, openDialog } = useKind();
  const { decisions, detail, amountText } = settings;
  // The page decides on what it shows, whatever becomes of the list behind it. Opened by its address, the page has no
  // approval: it is empty, and confirming a decision does nothing.
  const [approval] = useState<object | undefined>(state.selectedApproval);
  const { back, replace } = useNavigation();
  const leave = useLeavePage();
  if (!detail) return null;
  return (
    <XPage>
      <XHeader
        title={titleOf(settings, approval ?? {})}
        tags={[{ text: approval ? amountText(approval) : '', type: 'text', color: 'black' }]}
        onBack={() => void back()}
        sticky
      />
      <XBody>
        <XBox gap="m">
          <ApprovalItemDetail {...detail.facts(approval ?? {})} />
          <XDivider />
          {approval && detail.Extra && <detail.Extra approval={approval} />}
          {approval && detail.getFiles && <Attachments approval={approval} />}
        </XBox>
      </XBody>
      <XFooter>
        <XTabBar border="shadow">
          <XTabBarContent>
            <XTabBarItem
              icon="home-outline"
              label={localize('HOME_TITLE')}
              onClick={() => replace('/')}
            />
            {actionsOf(decisions).map((action) => (
              <XTabBarItem
                key={action}
                icon={ACTIONS[action].icon}
                label={ACTIONS[action].label}
                onClick={() => openDialog({ action, approval, leave })}
              />
            ))}
          </XTabBarContent>
        </XTabBar>
      </XFooter>
    </XPage>
  );
}
