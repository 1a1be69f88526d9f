import { createFlow } from '@mobile/feature-kit';
import type { ComponentType } from 'react';
import { CentralList } from './lists/CentralList';
import { Filter } from './pages/filter/Filter';
import { List } from './pages/list/List';
import { OnlineSalesSplash } from './pages/OnlineSalesSplash';
import { Detail } from './product/Detail';
import type { SalesSettings } from './settings';
import { createSalesProvider } from './state/SalesProvider';
import { useStepBack } from './state/use-sales-navigation';

/** The screens that each sales module draws in its own way. */
interface OwnPages {
  Dashboard: ComponentType;
  Products: ComponentType;
  /** How the sales split over the sale types, or over the services. */
  ParticipationReports: ComponentType;
}

/**
 * Makes a sales module, the online sales or the online services. They differ in their `settings` and in three pages.
 */
export const createSalesFlow = (
  settings: SalesSettings,
  { Dashboard, Products, ParticipationReports }: OwnPages,
) =>
  createFlow({
    path: settings.path,
    Provider: createSalesProvider(settings),
    useOnBack: useStepBack,
    routes: {
      '': OnlineSalesSplash,
      '/filter/:ctx': Filter,
      // "/list/stores/regional/regionalId=12&flagId=3" are the stores of a region.
      '/list/:ctx/:by/:id': List,
      '/list/:ctx': List,
      '/dashboard/:ctx/:id': Dashboard,
      // `by` is the context that the products belong to:
      // "/products/sectionsByStore/sectionId=7&sectorId=68&storeId=31".
      '/products/:by/:id': Products,
      // `measurement` is the unit in which the product is sold.
      '/detail/:store/:measurement/:sku/:ean?': Detail,
      '/central-list/:ctx': CentralList,
      '/participation/:ctx/:id': ParticipationReports,
    },
  });
