import { bannerOf, type ReadFrom } from '@mobile/feature-kit';
import { BIClient } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import dayjs from 'dayjs';
import { calcRegional, type IFlagSales } from './calc-regional';
import type { ListParams, ListSource } from './list-source';
import { reportLogin, salesSku } from './report-params';
import { unwrapRows } from './unwrap-rows';

/**
 * The reports know a banner by its sales organisation; without one there are no rows. `getVendasByUF` gives several
 * rows for each of the group's regions, not for states, and `calcRegional` adds them up.
 */
async function getFlagSales(readFrom: ReadFrom, params: ListParams): Promise<IFlagSales[]> {
  const organisation = bannerOf(params.chosenStore)?.salesCode;
  if (!organisation) return [];
  const today = dayjs(clock.now());
  const answer = await readFrom(BIClient).getVendasByUF(
    reportLogin(params),
    salesSku(params),
    organisation,
    today.subtract(4, 'week').format('YYYY-MM-DD'),
    today.format('YYYY-MM-DD'),
  );
  return calcRegional(unwrapRows(answer));
}

/** The banner's sales of the product in the last four weeks, by region. */
export const FLAG_SALES: ListSource<IFlagSales> = {
  load: getFlagSales,
  loadingText: 'Verificando as vendas da bandeira...',
  errorText: 'Erro ao buscar o histórico de vendas da bandeira',
  // Users and other apps know both texts so, the stray "para" included.
  emptyNotification: ({ chosenStore }) =>
    bannerOf(chosenStore)?.salesCode
      ? 'Não foi encontrado vendas para da bandeira'
      : 'Não foi encontrado vendas da bandeira',
  emptyState: {
    title: 'Sem vendas nas regionais',
    subtitle: 'O relatório de vendas por regional não traz este produto.',
  },
};
