import { type DataSets, numberIn, type SalesFacts } from '@mobile/sales-module';
import { Endpoints, Url } from './api/service';
import { askServiceProducts, askStoreServices, filterOf } from './api/services-sold';
import { env } from './env';
import { newestFirst } from './figures/service-rows';

type Name = 'storeSalesByFlag' | 'productSalesByStore';

/** Products by store are what the products page shows; with the commercial view on only that of stores has them. */
const wantsProducts = ({ path, filters }: SalesFacts) =>
  path.includes('products') && (!filters.all.commercialMode || filters.all.visionType === 3);

/** One store's services, and the products that they were sold with. The period stays out of their keys. */
export const dataSets: DataSets<Name> = {
  names: ['storeSalesByFlag', 'productSalesByStore'],
  apart: ['productSalesByStore'],

  plan: (facts) => ({
    ...(facts.ids.store && { storeSalesByFlag: { store: facts.ids.store } }),
    ...(wantsProducts(facts) && {
      productSalesByStore: { store: numberIn(facts.ids.store) ?? null },
    }),
  }),

  pick: (_, context) =>
    (({ stores: 'storeSalesByFlag', productsByStore: 'productSalesByStore' }) as const)[
      context as 'stores'
    ],

  key: (name, { store }) =>
    name === 'storeSalesByFlag'
      ? `${Url({ envs: env, endpoint: Endpoints.store })}:stores:${JSON.stringify([store])}`
      : `${env.apiOnlineServices}/${Endpoints.product}:storeId:${JSON.stringify(store)}`,

  question(name, ids, { comparation, countPagination }) {
    const scope = { store: ids.store as string | number, isMonth: comparation.month };
    const chosen = filterOf(scope);
    if (name === 'productSalesByStore') {
      return {
        send: () => askServiceProducts(env, scope, countPagination),
        chosen,
        context: 'productsByStore',
      };
    }
    return {
      async send() {
        const { success, rows } = await askStoreServices(env, scope);
        return { success, rows: newestFirst(rows) };
      },
      chosen,
      context: 'stores',
    };
  },
};
