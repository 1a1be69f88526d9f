import { useLeavePage } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { clock } from '@mobile/platform';
import { useTasks } from '@mobile/task-center-source';
import { type Step, submitStep } from '@mobile/task-kind';
import dayjs from 'dayjs';
import { createContext, type ReactNode, useContext } from 'react';
import type { IMeterReading, IMeterTask } from '../meter-task';

const FAILED = 'Não foi finalizar a tarefa. Tente novamente em alguns instantes.';
const DONE = 'A tarefa foi concluída com sucesso';
const LOG = 'Error when finish MUH Task: ';

/** A reading closes its task at once. This app sends none to the manager. */
const readingStep = (
  measured: IMeterReading,
  userName: string,
): Omit<Step<IMeterTask>, 'after'> => ({
  method: 'complete',
  historyEntries: [
    { type_action: 'COUNTED', type_user_action: 'USER' },
    { type_action: 'AUTO_APPROVED', type_user_action: 'USER' },
  ],
  changes: {
    ...measured,
    // The service wants it, and nobody reads it: the averages come from the readings.
    meter_avg: 0,
    state: 'COMPLETED',
    internal_status: 'COMPLETED',
    date_closed: dayjs(clock.now()).format(), // in local time: `closesTask` would write UTC
    user_closed: userName,
  },
  // After a lost answer: whether the service has this very reading.
  hasSameInput: ({ meter_reading, meter_type, commentary }) =>
    Number(meter_reading) === Number(measured.meter_reading) &&
    meter_type === measured.meter_type &&
    (commentary || '') === measured.commentary,
  texts: { success: DONE, failure: FAILED, log: LOG },
});

export type Decision = 'APPROVED' | 'RETURNED';

const DECISIONS: Record<
  Decision,
  Omit<Step<IMeterTask>, 'historyEntries' | 'after'> & { event: string }
> = {
  APPROVED: {
    event: 'TAREF_MUH_COMPLET',
    method: 'complete',
    changes: { state: 'COMPLETED', internal_status: 'COMPLETED' },
    closesTask: true, // notes by whom and when
    texts: { success: DONE, failure: FAILED, log: LOG },
  },
  RETURNED: {
    event: 'TAREF_MUH_AUDIT',
    method: 'update',
    changes: { internal_status: 'PENDING' },
    texts: { success: 'A tarefa foi reenviada para uma nova contagem', failure: FAILED, log: LOG },
  },
};

/** The store's readings of the water meter, and what can be done with them. */
function useWaterMeter() {
  const { userName, userAD, handleAnalytics } = useProfile();
  const { taskCenter, tasksMissing } = useTasks();
  const user = { userName, userAD };
  const log = (event: string) => (task: IMeterTask) =>
    handleAnalytics(event, { store: task.store });
  return {
    tasksMissing,
    /** Readings to be taken. */
    tasks: (taskCenter?.muh?.tasks ?? []) as IMeterTask[],
    /** Readings that wait for the manager. No page of this app puts any there. */
    approvals: (taskCenter?.['muh-approvals']?.tasks ?? []) as IMeterTask[],
    finishTask: (task: IMeterTask, measured: IMeterReading) =>
      submitStep(
        task,
        { ...readingStep(measured, userName), after: log('TAREF_MUH_COMPLET') },
        user,
      ),
    handlerAction(task: IMeterTask, decision: Decision) {
      const { event, ...step } = DECISIONS[decision];
      const entry = { type_action: decision, type_user_action: 'MANAGER' } as const;
      return submitStep(task, { ...step, historyEntries: [entry], after: log(event) }, user);
    },
  };
}

const WaterMeterContext = createContext({} as ReturnType<typeof useWaterMeter>);

export const Provider = ({ children }: { children: ReactNode }) => (
  <WaterMeterContext value={useWaterMeter()}>{children}</WaterMeterContext>
);

export const useTaskMUH = () => ({ ...useContext(WaterMeterContext), leave: useLeavePage() });
