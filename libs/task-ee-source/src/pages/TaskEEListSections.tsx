import { SectionList, TASK_KINDS } from '@mobile/task-kind';
import { XTabs } from '@team_tovi/kelpa';
import { useLayoutEffect, useState } from 'react';
import { useTaskEE } from '../contexts/EEProvider';
import { PrintQueue } from '../queue/PrintQueue';
import { usePrintQueue } from '../queue/use-print-queue';

/** Where in the store labels are missing. Those that are being printed stand on a tab of their own. */
export function TaskEEListSections() {
  const state = useTaskEE();
  const { setPrinterType } = state;
  useLayoutEffect(() => setPrinterType(undefined), [setPrinterType]);
  const { spool, resend } = usePrintQueue();
  const [chosenTab, setTab] = useState('pending');
  const hasQueue = spool.length > 0;
  // An emptied queue gives way to the sections, also when it fills again.
  if (!hasQueue && chosenTab !== 'pending') setTab('pending');
  return (
    <SectionList
      state={state}
      sections={state.sections}
      title={TASK_KINDS.ee.title}
      subtitle="Central de Tarefas"
      sticky
      path="/task/ee"
      events="TAREF_EE"
      showPendings={!hasQueue}
      body={
        hasQueue && chosenTab === 'spool' ? <PrintQueue spool={spool} resend={resend} /> : undefined
      }
    >
      {hasQueue && (
        <XTabs
          tabs={[
            { key: 'pending', label: 'Pendentes', count: state.filteredTasks.length },
            { key: 'spool', label: 'Fila de Impressão' },
          ]}
          defaultKey={chosenTab}
          onTabChange={setTab}
        />
      )}
    </SectionList>
  );
}
