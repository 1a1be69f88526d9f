import { notify, rememberPage, useGoBack } from '@mobile/feature-kit';
import { useEffect, useState } from 'react';
import { contextByOrgLevel, orgLevelByVisionType } from '../../contexts/screen-contexts';
import { UserPerm } from '../../records';
import { parseWholeNumber, pathTo, withRowIds } from '../../screen/address';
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

/** The commercial mode begins anew, without the ids of the filtered screen. */
const NO_OTHER_IDS = '';

/** "Aplicar Filtros", which then leads to the screen that the filters are for. */
export function useApplyFilters(filtered: FilteredScreen, selected: SelectedFilters) {
  const { session, location } = useSession();
  const { settings, controllers } = session;
  const sales = useSales();
  const { filters, initStateRouter: userAccess, history } = sales;
  const goBack = useGoBack();
  const [isApplying, setApplying] = useState(false);
  const destination = destinationOf(filtered, selected);
  const level = orgLevelByVisionType[selected.visionType];

  // The commercial mode opens with the first banner, region or store, which loads while the user still selects.
  useEffect(() => {
    if (destination === 'commercial')
      void controllers.fetchRows(contextByOrgLevel[level], location);
  }, [destination, controllers, level, location]);

  /**
   * Such as "list/sectorsByFlag/flag/flagId=3". Nothing after a failure to load that id: the filters then stay as they
   * were. The online services know only the banner of users who see no other, and have 0 for all else.
   */
  async function commercialAddress(): Promise<string | undefined> {
    const list = firstCommercialContext(selected);
    if (settings.filters.cannotLoadBanners) {
      const isOwnBanner = level === 'flag' && userAccess.perm === UserPerm.comercial;
      const id = isOwnBanner ? parseWholeNumber(userAccess.flagIdDefaultStore) : undefined;
      return `list/${list}/${level}/${id ?? 0}`;
    }
    const [first] = await controllers.fetchRows(contextByOrgLevel[level], location);
    return first && pathTo('list', list, withRowIds(NO_OTHER_IDS, level, first.info));
  }

  async function apply({ showsMessage }: { showsMessage: boolean }) {
    // Only filters that another app has set can lack the vision type.
    if (selected.commercialMode && !selected.visionType) {
      notify('info', sales._translate('PLEASE_CHOOSE_VISION_TYPE') ?? '');
      return;
    }
    const isCommercial = destination === 'commercial';
    let address: string | undefined;
    if (isCommercial) {
      const isStillHere = rememberPage();
      setApplying(true);
      address = await commercialAddress();
      // A user who has left the page meanwhile has given the filters up.
      if (!isStillHere()) return;
      setApplying(false);
      if (!address) {
        notify('error', 'Não foi possível carregar esta visão. Tente novamente.');
        return;
      }
    }
    const nextList = isCommercial ? firstCommercialContext(selected) : undefined;
    const applied = applySelection(filters, selected, filtered, nextList);
    sales.setFilters(applied);
    // On the device it stands as a list with this one record.
    void salesStorage.set('setupFilters', [{ ...applied, by: settings.getLogin() }]);

    const start = firstListPath(settings.path, userAccess.perm);
    if (address) {
      sales.analytics('viewComercialMode');
      history.replace(`${settings.path}/${address}`);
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
  }

  return { apply, isApplying };
}
