import type { IPrintJob } from '@mobile/ondra-br-common-components';
import { SectionList, TASK_KINDS } from '@mobile/task-kind';
import { XTabs } from '@team_tovi/kelpa';
import { useLayoutEffect, useState } from 'react';
import { useTaskEE } from '../contexts/EEProvider';
import { JobDetails } from '../queue/JobDetails';
import { PrintQueue } from '../queue/PrintQueue';
import { usePrintQueue } from '../queue/use-print-queue';

/** The sections in which labels are missing. Labels being printed have a tab of their own. */
export function TaskEEListSections() {
  const state = useTaskEE();
  const { setPrinterType, tasksMissing, filteredTasks } = state;
  // Each visit starts without a printer type.
  useLayoutEffect(() => setPrinterType(undefined), [setPrinterType]);
  const { spool, resend } = usePrintQueue();
  const [chosenTab, setTab] = useState('pending');
  /** The label whose details are open. They stay open when the queue is empty, because the user is reading them. */
  const [opened, setOpened] = useState<IPrintJob>();
  const hasQueue = spool.length > 0;
  // An emptied queue gives way to the sections, also when it fills again.
  if (!hasQueue && chosenTab !== 'pending') setTab('pending');
  return (
    <>
      <SectionList
        state={state}
        sections={state.sections}
        title={TASK_KINDS.ee.title}
        subtitle="Central de Tarefas"
        hasStickyHeader
        path="/task/ee"
        eventPrefix="TAREF_EE"
        // The tab "Pendentes" has the number, too.
        showPendings={!hasQueue}
        hasRoomForTabs // so that nothing moves when they come
        body={chosenTab === 'spool' ? <PrintQueue spool={spool} open={setOpened} /> : undefined}
      >
        {hasQueue && (
          <XTabs
            tabs={[
              {
                key: 'pending',
                label: 'Pendentes',
                count: tasksMissing ? undefined : filteredTasks.length,
              },
              { key: 'spool', label: 'Fila de Impressão' },
            ]}
            defaultKey={chosenTab}
            onTabChange={setTab}
          />
        )}
      </SectionList>
      {opened && (
        <JobDetails job={opened} resend={() => resend(opened)} close={() => setOpened(undefined)} />
      )}
    </>
  );
}
