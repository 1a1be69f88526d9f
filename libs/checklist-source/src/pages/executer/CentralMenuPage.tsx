import { LoadFailed, useGoBack } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { XBody, XBox, XEmptyState, XHeader, XPage, XPullToRefresh } from '@team_tovi/kelpa';
import { useEffect } from 'react';
import { useChecklist } from '../../contexts/use-checklist';
import { useExecuter } from '../../contexts/use-executer';
import { useRerenderOnClockChange } from '../../hours/use-rerender-on-clock-change';
import { canAnswer } from '../../sync/executer';
import { ChecklistItem } from './ChecklistItem';
import { menuItems } from './menu-items';

/** The store's checklists of today that are still to be answered. */
export function CentralMenuPage() {
  const { store, dailyChecklists, areChecklistsUnavailable, refetchChecklists } = useChecklist();
  const { userPerm, arePermissionsKnown } = useProfile();
  const { defaultStore } = userPerm.userDefinition;
  const mayAnswer = canAnswer(useExecuter());
  // After a failure the list is empty, no longer undefined, and `areChecklistsUnavailable` is set.
  const isLoading = !dailyChecklists && (mayAnswer || !arePermissionsKnown);
  useEffect(() => void refetchChecklists(), [refetchChecklists]);

  // All cards go by the hours of the user's own store, whichever is chosen: only these come with the rights.
  const createItems = () => menuItems(dailyChecklists ?? [], defaultStore);
  // A card can be tapped from the minute its checklist's time begins.
  useRerenderOnClockChange(() => String(createItems().map(({ disabled }) => disabled)));
  const items = createItems();
  return (
    <XPage>
      <XHeader
        sticky
        title="Central de Checklists"
        tags={[{ text: store?.Loja.id ?? '', type: 'text' }]}
        onBack={useGoBack()}
      />
      {isLoading ? (
        <XBody skeleton />
      ) : (
        <XBody isFull={items.length === 0}>
          <XPullToRefresh onRefresh={refetchChecklists}>
            {items.length > 0 ? (
              <XBox gap="m">
                {items.map((item) => (
                  <ChecklistItem key={item.route} {...item} />
                ))}
              </XBox>
            ) : areChecklistsUnavailable ? (
              <LoadFailed
                title="Não foi possível carregar os checklists"
                onRetry={refetchChecklists}
              />
            ) : (
              <XEmptyState
                type="up-to-date"
                title="Você tem tudo em ordem"
                subtitle="Não há checklists pendentes"
                centered
              />
            )}
          </XPullToRefresh>
        </XBody>
      )}
    </XPage>
  );
}
