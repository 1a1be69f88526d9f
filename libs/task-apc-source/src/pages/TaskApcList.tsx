import { formatRequestTime, RequestListPage, useNavigation } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { number2Currency } from '@mobile/ondra-br-common-components';
import { TASK_KINDS, textTags } from '@mobile/task-kind';
import { XButton, XFooter } from '@team_tovi/kelpa';
import { useCallback } from 'react';
import type { ICompetitorPrice } from '../competitor-price';
import { useTaskAPC } from '../contexts/TaskAPCProvider';
import { requestTags } from '../request-tags';
import { TABS_AND_ORDERS } from './list-rules';

const formatPrice = (price?: number | null) => (price ? number2Currency(price) : '-');

const rowProps = (request: ICompetitorPrice) => ({
  competitor: request.competitor_description || undefined,
  competitorPrice: formatPrice(request.price_competitor),
  ourPrice: formatPrice(request.current_price),
  date: formatRequestTime(request.created_at, 'second'),
  states: requestTags(request),
});

/** Lists the requests in which the user has reported competitors' prices, and begins new ones. */
export function TaskApcList() {
  const { store } = useProfile();
  const { push } = useNavigation();
  const { listAPC, loadTaskAPC, hasFailed } = useTaskAPC();
  const open = useCallback(
    (apcData: ICompetitorPrice) => push('/task-apc/detail', { data: { apcData } }),
    [push],
  );
  return (
    <RequestListPage
      title={TASK_KINDS.apc.title}
      tags={textTags(store?.Loja.id, TASK_KINDS.apc.title)}
      requests={{ list: listAPC, load: loadTaskAPC, hasFailed }}
      rules={TABS_AND_ORDERS}
      rowProps={rowProps}
      onOpen={open}
      emptyText="Nenhum alerta encontrado"
    >
      <XFooter background="gradient">
        <XButton
          text="Criar solicitação"
          type="solid"
          size="xl"
          onClick={() => push('/task-apc/creation/batch')}
        />
      </XFooter>
    </RequestListPage>
  );
}
