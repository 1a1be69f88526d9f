import { UserClient } from '@mobile/ondra-br-common-components';
import {
  comparableDays,
  contextKeys,
  displaysDateAndTime,
  type SalesSettings,
  salesTexts,
  sameDates,
  topList,
} from '@mobile/sales-module';
import { fetchMaterialConsult, originOf } from './api/material-consult';
import { listCalls } from './api/user-lists';
import { dataSets } from './data-sets/data-sets';
import type { ControllerName } from './data-sets/serve';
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

/** What tells this module from the other sales module, the online services. */
export const settings: SalesSettings<ControllerName> = {
  path,
  prefix: 'ONLINE_SALES_',
  env,
  login: () => UserClient.current().login ?? undefined,
  texts,
  start: ({ perm }) => topList(path, perm),
  bar: ['home', 'store', 'lists', 'update'],
  dataSets,
  lists: listCalls,
  materials: { originOf, consult: fetchMaterialConsult },
  contexts: contextKeys,
  dates: {
    // "daps" compares with the same weekday of last year, "dap" with the same date.
    options: [
      { label: 'COMPARATION_DAY', type: 'daps', flag: 'day' },
      { label: 'COMPARATION_DATE', type: 'dap', flag: 'date' },
    ],
    periods: { daps: comparableDays, dap: sameDates },
    accumulates: true,
    displaysDateAndTime,
  },
  filters: {
    isMonth: false,
    allSectors: 'Todos',
    salesTypes: ['Todos', 'Atacado', 'Varejo', 'Digital', 'Televendas', 'Venda Externa'],
  },
};
