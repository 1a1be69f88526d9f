import { notify, useGoBack } from '@mobile/feature-kit';
import { type ContextKey, orgLevelByVisionType } from '../../contexts/screen-contexts';
import { UserPerm } from '../../records';
import { parseWholeNumber, pathTo } from '../../screen/address';
import { firstListPath } from '../../screen/first-list';
import { useSales, useSession } from '../../state/use-sales';
import { salesStorage } from '../../storage/sales-storage';
import { countStepBack, countStepForward } from '../../storage/step-counter';
import {
  applySelection,
  destinationOf,
  type FilteredScreen,
  firstCommercialContext,
  type SelectedFilters,
} from './filter-rules';

/** "Aplicar Filtros", which then leads to the screen that the filters are for. */
export function useApplyFilters(filtered: FilteredScreen, selected: SelectedFilters) {
  const { settings } = useSession().session;
  const sales = useSales();
  const { filters, initStateRouter: userAccess, history } = sales;
  const goBack = useGoBack();

  /**
   * Such as "list/sectorsByFlag/flag/flagId=": the list adds the id of the first banner, region or store. The online
   * services know only the banner of users who see no other, and have 0 for all else.
   */
  function commercialAddress(list: ContextKey): string {
    const level = orgLevelByVisionType[selected.visionType];
    if (!settings.filters.cannotLoadBanners) return pathTo('list', list, `${level}Id=`);
    const isOwnBanner = level === 'flag' && userAccess.perm === UserPerm.comercial;
    const id = isOwnBanner ? parseWholeNumber(userAccess.flagIdDefaultStore) : undefined;
    return `list/${list}/${level}/${id ?? 0}`;
  }

  return function apply({ showsMessage }: { showsMessage: boolean }) {
    // Only filters that another app has set can lack the vision type.
    if (selected.commercialMode && !selected.visionType) {
      notify('info', sales._translate('PLEASE_CHOOSE_VISION_TYPE') ?? '');
      return;
    }
    const destination = destinationOf(filtered, selected);
    const nextList = destination === 'commercial' ? firstCommercialContext(selected) : undefined;
    const applied = applySelection(filters, selected, filtered, nextList);
    sales.setFilters(applied);
    // On the device it stands as a list with this one record.
    void salesStorage.set('setupFilters', [{ ...applied, by: settings.getLogin() }]);

    const start = firstListPath(settings.path, userAccess.perm);
    if (nextList) {
      sales.analytics('viewComercialMode');
      history.replace(`${settings.path}/${commercialAddress(nextList)}`);
    } else if (destination === 'start' && start) {
      // The filtered list belongs to the commercial mode, which was switched off. For other apps this is a step forward.
      void countStepForward();
      history.replace(start);
    } else {
      // To the filtered screen.
      void countStepBack();
      goBack();
    }
    sales.simulateReload();
    if (showsMessage) notify('info', sales._translate('APPLIED_FILTERS') ?? '');
  };
}
