import { unwrap, write } from '@mobile/feature-kit';
import { type IPrintJob, type ITask, TasksClient } from '@mobile/ondra-br-common-components';
import { isSameValue } from '@mobile/platform';
import { fetchTasks, fetchTasksOrListedCopies, isOpen, taskCenterLists } from '@mobile/task-kind';

/** Whether a printed label is this user's, by the printer that its task names. A colleague may have chosen another. */
const isSameJob = (printed: Partial<IPrintJob>, sent: IPrintJob): boolean =>
  printed.hash === sent.hash &&
  printed.printer_type === sent.printer_type &&
  isSameValue(sent.mobile_printer, printed.mobile_printer);

/**
 * Prints the labels whose tasks are still open, with the tasks' present prices. Gives all labels that have gone to the
 * chosen printer, also those of an earlier try.
 * @param createJobs with the chosen printer and quantities
 */
export function sendLabels(
  selected: ITask[],
  createJobs: (tasks: ITask[]) => IPrintJob[],
): Promise<IPrintJob[]> {
  const selectedJobs = createJobs(selected);
  /**
   * The labels still to be printed, and those that an earlier try has sent to the chosen printer. `hasConflict` sets
   * them right before `send`.
   */
  let labels: { open: IPrintJob[]; printed: IPrintJob[] };

  async function splitLabels(read: (tasks: ITask[]) => Promise<ITask[]>): Promise<typeof labels> {
    const current = await read(selectedJobs);
    const isPrintedHere = (task: ITask) =>
      !isOpen(task) && selectedJobs.some((job) => isSameJob(task, job));
    return {
      open: createJobs(current.filter(isOpen)),
      printed: current.filter(isPrintedHere) as IPrintJob[],
    };
  }

  return write({
    // The same tasks again count as another try, on whatever printer.
    retryKey: `labels ${selectedJobs.map(({ hash }) => hash).join(' ')}`,
    async hasConflict() {
      labels = await splitLabels(fetchTasksOrListedCopies); // the lists will do
      // Others have taken care of all.
      return labels.open.length + labels.printed.length === 0;
    },
    async send(writeTo) {
      const { open, printed } = labels;
      if (open.length > 0) unwrap(await writeTo(TasksClient).print(open));
      for (const job of open) taskCenterLists().put({ ...job, state: 'PROCESSING' }); // no longer open
      return [...printed, ...open];
    },
    async findSent() {
      // The lists may not know yet what was printed, so only the service is asked.
      const { open, printed } = await splitLabels(fetchTasks);
      return open.length === 0 && printed.length > 0 ? printed : undefined;
    },
  });
}
