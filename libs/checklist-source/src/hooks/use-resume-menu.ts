import { useProfile } from '@mobile/my-profile-source';
import { clock } from '@mobile/platform';
import { useMemo } from 'react';
import { useChecklist } from '../contexts/use-checklist';
import { routes } from '../routes';

/** The reviews that this user may open from the managers' tab. */
export function useResumeMenu() {
  const { storeName, getOpenClosePermissions } = useProfile();
  const { handleAnalytics, setStatistics, setDomainStores } = useChecklist();
  const checklistMenu = useMemo(() => {
    const { isManager, isRegional, isGeneral } = getOpenClosePermissions();
    const entry = (title: string, route: string, event: string) => ({
      title,
      route,
      icon: 'store-opening',
      taskCounter: undefined,
      onClick() {
        handleAnalytics(event);
        // The review loads afresh.
        setStatistics([]);
        setDomainStores([]);
      },
    });
    const own = { role: 'manager', store: storeName ?? '', date: clock.today().toISOString() };
    return [
      ...(isManager
        ? [
            entry(
              'Revisão de Abertura e Fechamento de Loja',
              routes.manager(own),
              'CHECKLIST_REVISAO_GERENTE',
            ),
          ]
        : []),
      ...(isRegional || isGeneral
        ? [
            entry(
              'Abertura e Fechamento de Loja',
              routes.regional,
              `CHECKLIST_REVISAO_${isGeneral ? 'GERAL' : 'REGIONAL'}`,
            ),
          ]
        : []),
    ];
  }, [storeName, getOpenClosePermissions, handleAnalytics, setStatistics, setDomainStores]);
  return { checklistMenu };
}
