import { UserClient } from '@mobile/ondra-br-common-components';
import { contextKeys, extractStoreId, type SalesSettings, salesTexts } from '@mobile/sales-module';
import { fetchMaterialConsult, originOf } from './api/material-consult';
import { userListCalls } from './api/user-lists';
import { dataSets } from './data-sets/data-sets';
import { lastSaleTexts } from './dates/last-sale';
import { sameDates, sameWeekdays } from './dates/periods';
import { env } from './env';
import { path } from './path';

const texts = {
  br: {
    ...salesTexts,
    SELECT_DATE_REVISE: 'Selecione o tipo de visualização que deseja',
    COMPARATION_DAY: 'Informações do dia',
    COMPARATION_DATE: 'Informações acumulada do mês',
  },
};

/** Other apps expect the filters to leave out these screen contexts. */
const WITHOUT_FILTERS = ['sections', 'sectionsByRegional', 'sectionsByStore'];

/** What tells this module from the online sales. */
export const settings: SalesSettings = {
  path,
  analyticsPrefix: 'ONLINE_SERVICES_',
  env,
  getLogin: () => UserClient.current().login ?? undefined,
  texts,
  firstScreenPath: ({ store }) =>
    `${path}/dashboard/stores/storeId=${extractStoreId([store ?? ''])[0]}`,
  bottomBarItems: ['home', 'update', 'lists'],
  opensWithPlaceholders: true,
  dataSets,
  userListCalls,
  materials: { originOf, consult: fetchMaterialConsult },
  contextsWithOwnFilters: contextKeys.filter((key) => !WITHOUT_FILTERS.includes(key)),
  dates: {
    // In this module "daps" stands for the day and "dap" for the month so far.
    periodOptions: [
      { label: 'COMPARATION_DAY', type: 'daps', markedBy: 'day' },
      { label: 'COMPARATION_DATE', type: 'dap', markedBy: 'month' },
    ],
    // For `checkDate.label`, which only other apps read here.
    getPeriodTexts: { daps: sameWeekdays, dap: sameDates },
    // Services are compared with nothing: their screens write out no second period.
    showsComparedPeriod: false,
    lastUpdateTexts: lastSaleTexts,
  },
  filters: {
    // Without headings.
    formSections: [
      { fields: ['visionType', 'typeSale', 'seeBy', 'orderBy', 'storeBy', 'uf'] },
      { fields: ['commercialMode', 'resultStoresBySector', 'sectors', 'tags'] },
    ],
    // For other apps. The screens of this module go by `comparation`, which begins with the day.
    isMonthAtFirst: true,
    allSectorsLabel: 'TODOS',
    saleTypeLabels: ['Todos', 'Atacado', 'Varejo', 'Digital'],
    // Only the commercial mode and a user's list would need them.
    cannotLoadBanners: true,
    readsStoredFiltersPerContext: true,
  },
};
