import { UserClient } from '@mobile/ondra-br-common-components';
import {
  contextKeys,
  firstListPath,
  lastUpdateTexts,
  type SalesSettings,
  salesTexts,
  sameDates,
  sameWeekdays,
} from '@mobile/sales-module';
import { fetchMaterialConsult, originOf } from './api/material-consult';
import { userListCalls } from './api/user-lists';
import { dataSets } from './data-sets/data-sets';
import { env } from './env';
import { path } from './path';

const texts = {
  br: {
    ...salesTexts,
    SELECT_DATE_REVISE: 'Selecione a data que deseja revisar',
    COMPARATION_DAY: 'Comparação dia',
    COMPARATION_DATE: 'Comparação data',
  },
};

/** What tells this module from the online services. */
export const settings: SalesSettings = {
  path,
  analyticsPrefix: 'ONLINE_SALES_',
  env,
  getLogin: () => UserClient.current().login ?? undefined,
  texts,
  firstScreenPath: ({ perm }) => firstListPath(path, perm),
  bottomBarItems: ['home', 'store', 'lists', 'update'],
  dataSets,
  userListCalls,
  materials: { originOf, consult: fetchMaterialConsult },
  contextsWithOwnFilters: contextKeys,
  dates: {
    periodOptions: [
      { label: 'COMPARATION_DAY', type: 'daps', markedBy: 'day' },
      { label: 'COMPARATION_DATE', type: 'dap', markedBy: 'date' },
    ],
    getPeriodTexts: { daps: sameWeekdays, dap: sameDates },
    showsComparedPeriod: true,
    lastUpdateTexts,
  },
  filters: {
    formSections: [
      { title: 'Ordem', fields: ['orderBy', 'commercialMode'] },
      { title: 'Visão', fields: ['visionType'] },
      { title: 'Vendas', fields: ['typeSale', 'seeBy'] },
      { title: 'Lojas', fields: ['storeBy'] },
      { fields: ['sectors', 'resultStoresBySector'] },
      { title: 'Estados', fields: ['uf'] },
      { title: 'Produto', fields: ['tags'] },
    ],
    isMonthAtFirst: false,
    allSectorsLabel: 'Todos',
    // In the order of `ISalesTypeMap`: the filter keeps an entry's position.
    saleTypeLabels: ['Todos', 'Atacado', 'Varejo', 'Digital', 'Televendas', 'Venda Externa'],
  },
};
