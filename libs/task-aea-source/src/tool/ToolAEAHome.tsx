import { useGoBack, useNavigation, useSelection } from '@mobile/feature-kit';
import { HeaderSectionProductList, taskExpire } from '@mobile/ondra-br-common-components';
import {
  EmptyList,
  TaskRows,
  TodaysAdjustmentDeadline,
  textTags,
  WITHOUT_CURVE,
} from '@mobile/task-kind';
import { XBody, XButton, XFooter, XPage, XPullToRefresh, XTabs, XText } from '@team_tovi/kelpa';
import { useCallback, useLayoutEffect, useState } from 'react';
import { useTaskAEA } from '../contexts/AEAProvider';
import type { IWholesaleAdjustment } from '../wholesale-adjustment';
import { getOriginTag } from '../workflow/origins';
import { stepTags } from '../workflow/steps';
import { CreationModal } from './CreationModal';
import { useCreateTasks } from './use-create-tasks';
import { useToolTasks } from './use-tool-tasks';

const LABELS = { 'my-counters': 'Minhas Contagens', aen: 'Estoque Negativo' };
type ToolTab = keyof typeof LABELS;

const NO_TASKS: IWholesaleAdjustment[] = [];
const keyOf = ({ hash }: IWholesaleAdjustment) => hash;

const rowProps = (task: IWholesaleAdjustment) => ({
  disablePreview: true, // a tap on the picture doesn't enlarge it
  ...WITHOUT_CURVE,
  weightVariable: task.weight_variable,
  states: [
    // "AEA" is the usual origin.
    ...(task.origin === 'AEA' ? [] : [getOriginTag(task.origin)]),
    // A product with negative stock isn't a task yet, and nobody has it in hand.
    ...(task.category === 'task' ? stepTags(task) : []),
  ],
  upperStates: taskExpire(task),
});

/**
 * The tool of the stock manager. One tab lists their own counts, the other one products with negative stock, to create
 * tasks from.
 */
export function ToolAEAHome() {
  const { store, area, handleAnalytics, setSelectTask } = useTaskAEA();
  const { push } = useNavigation();
  const { tasks, hasFailed, load, removeConverted } = useToolTasks();
  const [tab, setTab] = useState<ToolTab>('my-counters');
  const [isCreating, setCreating] = useState(false);
  const createTasks = useCreateTasks(removeConverted);
  // Coming back here closes the open task: opened again, it loads its product's stock again.
  useLayoutEffect(() => setSelectTask(undefined), [setSelectTask]);

  // Despite its name, this event counts the tasks that are selected.
  const onAdd = useCallback(
    ({ ean }: IWholesaleAdjustment) => handleAnalytics('APPROVAL_AEA_PROD_DETAIL', { ean }),
    [handleAnalytics],
  );
  const selection = useSelection({ items: tasks?.aen ?? NO_TASKS, keyOf, onAdd });
  const { selected, toggle } = selection;
  const isNegative = tab === 'aen';
  const shown = tasks?.[tab] ?? NO_TASKS;

  const open = useCallback(
    (task: IWholesaleAdjustment) => {
      handleAnalytics('TAREF_AEA_PROD_DETAIL', { ean: task.ean });
      if (isNegative) {
        // After "Voltar" in the dialog its products stay chosen. A tap adds another, or takes one out.
        toggle(task);
        setCreating(true);
      } else {
        setSelectTask(task);
        push('/task/aea/tool/detail');
      }
    },
    [handleAnalytics, isNegative, toggle, setSelectTask, push],
  );
  const countText = selected.length === 1 ? '1 produto' : `${selected.length} produtos`;
  return (
    <XPage>
      <HeaderSectionProductList
        onBack={useGoBack()}
        tags={textTags(store?.Loja.id)}
        title="Alerta de Estoque Atacado"
        subtitle={area.subtitle}
        {...(isNegative && {
          ...selection.headerProps,
          onClickSelectAll: selection.toggleAll,
        })}
      >
        {(tasks || hasFailed) && (
          <XTabs
            tabs={Object.entries(LABELS).map(([key, label]) => ({
              key,
              label,
              count: tasks?.[key as ToolTab].length ?? 0,
              type: 'outline',
            }))}
            defaultKey={tab}
            onTabChange={(key) => {
              setTab(key as ToolTab);
              selection.clearAndEnd();
            }}
          />
        )}
        {!isNegative && shown.length > 0 && <TodaysAdjustmentDeadline />}
      </HeaderSectionProductList>
      <XPullToRefresh onRefresh={load}>
        {shown.length > 0 ? (
          <TaskRows
            tasks={shown}
            rowProps={rowProps}
            selection={isNegative ? selection : undefined}
            onOpen={open}
          />
        ) : tasks || hasFailed ? (
          <EmptyList missing={hasFailed ? { areLoading: false, load } : undefined} />
        ) : (
          <XBody>
            <XText color="dim">Carregando...</XText>
          </XBody>
        )}
      </XPullToRefresh>
      {selected.length > 0 && !isCreating && (
        <XFooter>
          <XButton
            text={`Criar tarefas (${countText})`}
            type="solid"
            size="xl"
            onClick={() => setCreating(true)}
          />
        </XFooter>
      )}
      <CreationModal
        visible={isCreating}
        items={selected}
        onConfirm={(countPeriod) => createTasks(selected, countPeriod).finally(selection.clear)}
        onClose={() => setCreating(false)}
      />
    </XPage>
  );
}
