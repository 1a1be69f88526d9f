import { useRouteState, useSelection } from '@mobile/feature-kit';
import { taskExpire } from '@mobile/ondra-br-common-components';
import { ProductList, WITHOUT_CURVE } from '@mobile/task-kind';
import { useCallback, useMemo, useState } from 'react';
import { BatchFooter } from '../batch/BatchFooter';
import { useTaskAEA } from '../contexts/AEAProvider';
import { APPROVALS } from '../contexts/areas';
import { groupByTab, type ReturnTab } from '../sections/group-by-tab';
import { ReturnTabs } from '../sections/ReturnTabs';
import type { IWholesaleAdjustment } from '../wholesale-adjustment';
import { getOriginTitle } from '../workflow/origins';
import { filterEarliestStep, stepTags } from '../workflow/steps';

const LABELS = { pending: 'Pendente', returned: 'Devolvido' };

const rowProps = (task: IWholesaleAdjustment) => ({
  weightVariable: task.weight_variable,
  ...WITHOUT_CURVE,
  states: stepTags(task),
  upperStates: taskExpire(task),
});

/** The step is part of the key: a chosen task that a colleague takes to another step is no longer chosen. */
const keyOf = ({ hash, internal_status }: IWholesaleAdjustment) => `${hash} ${internal_status}`;
const isAtSameStep = (a: IWholesaleAdjustment, b: IWholesaleAdjustment) =>
  a.internal_status === b.internal_status;

/** Among the approvals the user can decide on several tasks at once. */
export function TaskAEAListProducts() {
  const state = useTaskAEA();
  const { area, origin, filteredTasks, tasksMissing, handleAnalytics } = state;
  const [tab, setTab] = useState<ReturnTab>(
    useRouteState<{ activeTab?: ReturnTab }>()?.activeTab ?? 'pending',
  );
  const tabs = useMemo(() => groupByTab(filteredTasks), [filteredTasks]);

  // Despite its name, this event counts the tasks that are selected.
  const onAdd = useCallback(
    ({ ean }: IWholesaleAdjustment) => handleAnalytics('APPROVAL_AEA_PROD_DETAIL', { ean }),
    [handleAnalytics],
  );
  const selection = useSelection({
    items: filteredTasks, // of both tabs
    keyOf,
    onAdd,
    // Only tasks of the same step can be decided on together, so "Selecionar tudo" chooses those of the first.
    canSelectTogether: isAtSameStep,
    itemsForAll: () => filterEarliestStep(filteredTasks),
  });

  const isApproval = area === APPROVALS;
  return (
    <ProductList
      state={state}
      tasks={tabs[tab]}
      rowProps={rowProps}
      selection={isApproval ? selection : undefined}
      title="Alerta de Estoque Atacado"
      subtitle={`${area.subtitle} - ${getOriginTitle(origin)}`}
      path={area.path}
      eventPrefix="TAREF_AEA"
      showPendings={false} // the tabs count them
      footer={isApproval && <BatchFooter selection={selection} />}
    >
      <ReturnTabs
        size="s"
        labels={LABELS}
        tasks={tasksMissing ? undefined : tabs}
        tab={tab}
        setTab={setTab}
      />
    </ProductList>
  );
}
