import { useProfile } from '@mobile/my-profile-source';
import { useChecklist } from '../contexts/use-checklist';
import { formatToday } from '../hours/review-day';
import { text } from '../locales';
import { routes } from '../routes';

/** Entries of the home's manager tab that open a review of checklists, by the user's rights. */
export function useResumeMenu() {
  const { storeName: storeId, getOpenClosePermissions } = useProfile();
  const { handleAnalytics, setStatistics, setDomainStores, isDayPicked, setRevisionDate } =
    useChecklist();
  const { isManager, isRegional, isGeneral } = getOpenClosePermissions();
  const entry = (title: string, routeOn: (date: string) => string, event: string) => ({
    title,
    /** Worked out at the tap: the menu may have been drawn yesterday. */
    get route() {
      return routeOn(formatToday());
    },
    icon: 'store-opening',
    taskCounter: undefined, // reviews aren't counted
    onClick() {
      handleAnalytics(event);
      // The regional review shows this day. The app may have been started on an earlier one.
      if (!isDayPicked) setRevisionDate(formatToday());
      // The review loads its figures anew if it finds none.
      setStatistics([]);
      setDomainStores([]);
    },
  });
  const storeReview = entry(
    'Revisão de Abertura e Fechamento de Loja',
    (date) => routes.manager({ role: 'manager', store: storeId ?? '', date }),
    'CHECKLIST_REVISAO_GERENTE',
  );
  const regionalReview = entry(
    text('STORE_OPEN_CLOSE'),
    () => routes.regional,
    `CHECKLIST_REVISAO_${isGeneral ? 'GERAL' : 'REGIONAL'}`,
  );
  return {
    checklistMenu: [
      ...(isManager ? [storeReview] : []),
      ...(isRegional || isGeneral ? [regionalReview] : []),
    ],
  };
}
