import { useProfile } from '@mobile/my-profile-source';
import { useChecklist } from '../contexts/use-checklist';
import { today } from '../hours/review-day';
import { text } from '../locales';
import { routes } from '../routes';

/** The reviews that this user may open from the managers' tab. */
export function useResumeMenu() {
  const { storeName, getOpenClosePermissions } = useProfile();
  const { handleAnalytics, setStatistics, setDomainStores, setRevisionDate } = useChecklist();
  const { isManager, isRegional, isGeneral } = getOpenClosePermissions();
  const entry = (title: string, routeOn: (date: string) => string, event: string) => ({
    title,
    /** Read at the tap: the app may have been left on since yesterday. */
    get route() {
      return routeOn(today());
    },
    icon: 'store-opening',
    taskCounter: undefined,
    onClick() {
      handleAnalytics(event);
      // The review loads afresh.
      setRevisionDate(today());
      setStatistics([]);
      setDomainStores([]);
    },
  });
  const own = entry(
    'Revisão de Abertura e Fechamento de Loja',
    (date) => routes.manager({ role: 'manager', store: storeName ?? '', date }),
    'CHECKLIST_REVISAO_GERENTE',
  );
  const all = entry(
    text('STORE_OPEN_CLOSE'),
    () => routes.regional,
    `CHECKLIST_REVISAO_${isGeneral ? 'GERAL' : 'REGIONAL'}`,
  );
  return {
    checklistMenu: [...(isManager ? [own] : []), ...(isRegional || isGeneral ? [all] : [])],
  };
}
