import { formatRequestTime, RequestListPage, useNavigation } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { textTags } from '@mobile/task-kind';
import { XFloatButton } from '@team_tovi/kelpa';
import { useCallback } from 'react';
import { useTaskSAP } from '../contexts/TaskSAPProvider';
import type { IPriceChange } from '../price-change';
import { motiveLabel, motiveTag, statusTags } from '../request-tags';
import { LIST_RULES } from './list-rules';

const TITLE = 'Solicitação de alteração de preços';

const rowProps = (request: IPriceChange) => ({
  date: formatRequestTime(request.created_at, 'day'),
  states: [...statusTags(request), motiveTag(motiveLabel(request))],
});

/** Lists the store's requests. A scan begins a new one. */
export function Home() {
  const { store } = useProfile();
  const { push } = useNavigation();
  const { requests, handleScan } = useTaskSAP();
  const open = useCallback(
    (sapData: IPriceChange) => push('/tools/price-change/detail', { data: { sapData } }),
    [push],
  );
  return (
    <RequestListPage
      title={TITLE}
      tags={textTags(store?.Loja.id)}
      requests={requests}
      rules={LIST_RULES}
      rowProps={rowProps}
      onOpen={open}
      emptyText="Nenhuma solicitação encontrado"
    >
      <XFloatButton icon="scan-outline" label="Escanear" size="l" onClick={handleScan} />
    </RequestListPage>
  );
}
