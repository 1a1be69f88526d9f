import { bannerOf } from '@mobile/feature-kit';
import {
  BIClient,
  type INearbyStock,
  MaterialClient,
  TasksClient,
} from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import dayjs from 'dayjs';
import type { ITaskEntry } from '../tasks/get-task-detail';
import { calcRegional, type IFlagSales } from './calc-regional';
import { expectRows } from './expect-rows';
import type { ListSource } from './list-source';
import { reportLogin, salesSku } from './sales-sku';
import { type IStoreSales, storeSales } from './store-sales';

export const STOCK: ListSource<INearbyStock> = {
  wait: 'Verificando o estoque...',
  failed: 'Erro ao buscar o estoque das lojas próximas',
  none: () => 'Estoque não encontrado nas lojas próximas',
  empty: {
    title: 'Sem estoque por perto',
    subtitle: 'Nenhuma loja próxima informou estoque deste produto.',
  },
  load: async ({ storeCode, sku, store: { erp, material_consult } }) =>
    expectRows(await MaterialClient.stockNeighborhood(storeCode, sku, erp, material_consult)),
};

export const STORE_SALES: ListSource<IStoreSales> = {
  wait: 'Verificando as vendas da loja...',
  failed: 'Erro ao buscar o histórico de vendas da loja',
  none: () => 'Não foi encontrado vendas da loja',
  empty: {
    title: 'Sem vendas nas últimas semanas',
    subtitle: 'O relatório de vendas da loja não traz este produto.',
  },
  load: async (subject) =>
    storeSales(
      expectRows(
        await BIClient.getVendasByStoreAndId(
          reportLogin(subject),
          salesSku(subject),
          subject.storeCode,
        ),
      ),
    ),
};

export const FLAG_SALES: ListSource<IFlagSales> = {
  wait: 'Verificando as vendas da bandeira...',
  failed: 'Erro ao buscar o histórico de vendas da bandeira',
  none: ({ store }) =>
    bannerOf(store)?.salesCode
      ? 'Não foi encontrado vendas para da bandeira'
      : 'Não foi encontrado vendas da bandeira',
  empty: {
    title: 'Sem vendas nas regionais',
    subtitle: 'O relatório das últimas 4 semanas não traz este produto.',
  },
  async load(subject) {
    const organisation = bannerOf(subject.store)?.salesCode;
    if (!organisation) return [];
    const today = dayjs(clock.now());
    const answer = await BIClient.getVendasByUF(
      reportLogin(subject),
      salesSku(subject),
      organisation,
      today.subtract(4, 'week').format('YYYY-MM-DD'),
      today.format('YYYY-MM-DD'),
    );
    return calcRegional(expectRows(answer));
  },
};

const TASK_FIELDS = {
  hash: 1,
  _id: 1,
  type: 1,
  state: 1,
  internal_status: 1,
  sku: 1,
  ean: 1,
  created_at: 1,
  history: 1,
} as const;

export const TASKS: ListSource<ITaskEntry> = {
  wait: 'Verificando as tarefas do produto...',
  failed: 'Erro ao buscar o histórico de tarefas do produto',
  isAlwaysAsked: true,
  async load({ sku, unit, store }) {
    const today = dayjs(clock.now());
    const query = {
      store: { $in: [store.id] },
      state: { $in: ['PENDING', 'COMPLETED', 'CANCELED'] },
      type: { $exists: true },
      sku,
      unit,
      created_at: {
        $gte: today.subtract(7, 'day').startOf('day').toISOString(),
        $lte: today.endOf('day').toISOString(),
      },
    };
    const answer = await TasksClient.findTasksByQuery<ITaskEntry>(query, 0, 100, TASK_FIELDS);
    return expectRows({ ...answer, data: answer.data?.result });
  },
};
