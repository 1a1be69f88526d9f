import { LoadFailed, useGoBack } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { XBody, XBox, XEmptyState, XHeader, XPage, XPullToRefresh } from '@team_tovi/kelpa';
import { useEffect, useReducer } from 'react';
import { useChecklist } from '../../contexts/use-checklist';
import { useExecuter } from '../../contexts/use-executer';
import { canAnswer } from '../../sync/executer';
import { ChecklistItem } from './ChecklistItem';
import { menuItems } from './menu-items';

/** The store's checklists of the day that are still to be answered. */
export function CentralMenuPage() {
  const { store, dailyChecklists, areChecklistsMissing, refetchChecklists } = useChecklist();
  const { userPerm, areRightsKnown } = useProfile();
  const { defaultStore } = userPerm.userDefinition;
  const mayAnswer = canAnswer(useExecuter());
  const isComing = !dailyChecklists && (mayAnswer || !areRightsKnown);
  useEffect(() => void refetchChecklists(), [refetchChecklists]);

  const items = menuItems(dailyChecklists ?? [], defaultStore);
  const [, redraw] = useReducer((times: number) => times + 1, 0);
  /** Also draws lists that have stayed the same: their hour may have come. */
  const refresh = () => refetchChecklists().then(redraw);
  return (
    <XPage>
      <XHeader
        sticky
        title="Central de Checklists"
        tags={[{ text: store?.Loja.id ?? '', type: 'text' }]}
        onBack={useGoBack()}
      />
      {isComing ? (
        <XBody skeleton />
      ) : (
        <XBody isFull={items.length === 0}>
          <XPullToRefresh onRefresh={refresh}>
            {items.length > 0 ? (
              <XBox gap="m">
                {items.map((item) => (
                  <ChecklistItem key={item.route} {...item} />
                ))}
              </XBox>
            ) : areChecklistsMissing ? (
              <LoadFailed
                title="Não foi possível carregar os checklists"
                load={refetchChecklists}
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
