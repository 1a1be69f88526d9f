import { unwrap, write } from '@mobile/feature-kit';
import { type IPrintJob, type ITask, TasksClient } from '@mobile/ondra-br-common-components';
import { isSameValue } from '@mobile/platform';
import { fetchTasks, isOpen, liveLists, readTasks } from '@mobile/task-kind';

/** Whether a printed label is this user's. A colleague may have printed the same one on another printer. */
const isPrinted = (kept: Partial<IPrintJob>, sent: IPrintJob): boolean =>
  kept.hash === sent.hash &&
  kept.printer_type === sent.printer_type &&
  isSameValue(sent.mobile_printer, kept.mobile_printer);

/**
 * Prints the labels whose tasks are still open, with the prices that the tasks tell now. Gives all labels that have
 * gone to the chosen printer, also those of an earlier try.
 * @param jobsOf makes the print jobs, as the user has chosen
 */
export function sendLabels(
  chosen: ITask[],
  jobsOf: (tasks: ITask[]) => IPrintJob[],
): Promise<IPrintJob[]> {
  const seen = jobsOf(chosen);
  /** The labels that are still to be printed, and those that an earlier try has sent to the chosen printer. */
  let labels: { open: IPrintJob[]; printed: IPrintJob[] };

  async function sorted(read: (seen: ITask[]) => Promise<ITask[]>): Promise<typeof labels> {
    const now = await read(seen);
    const isDone = (task: ITask) => !isOpen(task) && seen.some((job) => isPrinted(task, job));
    return { open: jobsOf(now.filter(isOpen)), printed: now.filter(isDone) as IPrintJob[] };
  }

  return write({
    key: `labels ${seen.map(({ hash }) => hash).join(' ')}`,
    async hasConflict() {
      labels = await sorted(readTasks);
      return labels.open.length + labels.printed.length === 0;
    },
    async send(writeTo) {
      const { open, printed } = labels;
      if (open.length > 0) unwrap(await writeTo(TasksClient).print(open));
      for (const job of open) liveLists().put({ ...job, state: 'PROCESSING' });
      return [...printed, ...open];
    },
    async findSent() {
      // The lists may not know yet what was printed, so only the service is asked here.
      const { open, printed } = await sorted(fetchTasks);
      return open.length === 0 && printed.length > 0 ? printed : undefined;
    },
  });
}
