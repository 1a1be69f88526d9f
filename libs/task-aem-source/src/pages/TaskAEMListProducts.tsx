import { formatRequestTime, RequestListPage, useNavigation } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import type { IStateTag } from '@mobile/ondra-br-common-components';
import { TASK_KINDS, textTags } from '@mobile/task-kind';
import { XButton, XFooter } from '@team_tovi/kelpa';
import { useCallback } from 'react';
import { useTaskAEM } from '../contexts/AEMProvider';
import type { IMinimumStockRequest } from '../minimum-stock-request';
import { TABS_AND_SEARCH } from './list-rules';
import { useProductScan } from './use-product-scan';

/** Also for a request without a stock: none is on record. */
const SOLD_OUT: IStateTag[] = [{ text: 'Sem estoque', state: 'error' }];

const rowProps = (request: IMinimumStockRequest) => ({
  qty: request.minimum_stock_proposed,
  unit: request.unit,
  weightVariable: request.weight_variable,
  date: formatRequestTime(request.created_at, 'minute'),
  states: Number(request.stock) > 0 ? undefined : SOLD_OUT,
});

/** A new request can only begin where the ERP is SAP, which alone takes new minimums. */
export function TaskAEMListProducts() {
  const { store } = useProfile();
  const { push } = useNavigation();
  const { tasks, fetchTasks, hasFailed } = useTaskAEM();
  const scan = useProductScan();
  // The detail page takes the request by the name `tmpTask`.
  const open = useCallback(
    (request: IMinimumStockRequest) => push('/task/aem/detail', { data: { tmpTask: request } }),
    [push],
  );
  return (
    <RequestListPage
      title={TASK_KINDS.aem.title}
      tags={textTags(store?.Loja.id)}
      requests={{ list: tasks, load: fetchTasks, hasFailed }}
      rules={TABS_AND_SEARCH}
      rowProps={rowProps}
      onOpen={open}
      emptyText="Nenhum alerta encontrado"
    >
      {store?.Loja.erp === 'sap' && (
        <XFooter>
          <XButton text="Criar solicitação" type="solid" size="xl" onClick={scan} />
        </XFooter>
      )}
    </RequestListPage>
  );
}
