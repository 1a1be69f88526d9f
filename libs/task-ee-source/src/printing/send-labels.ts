import { type IPrintJob, TasksClient } from '@mobile/ondra-br-common-components';
import { NO_ANSWER } from '@mobile/platform';

/** Labels whose answer was lost, by their task: they may be printing, whatever the list says. */
const unsure = new Set<string>();

/** Those that nobody has sent yet; nothing without an answer. */
async function stillPending(jobs: IPrintJob[]): Promise<IPrintJob[] | undefined> {
  const [first] = jobs;
  if (!first) return [];
  const { status, data } = await TasksClient.findTasksByQuery(
    { store: first.store, state: 'PENDING', hash: { $in: jobs.map(({ hash }) => hash) } },
    0,
    jobs.length,
  );
  if (status >= 400 || !data) return undefined;
  const pending = new Set(data.result.map(({ hash }) => hash));
  return jobs.filter(({ hash }) => pending.has(hash));
}

async function hasArrived(jobs: IPrintJob[]): Promise<boolean> {
  const { status } = await TasksClient.print(jobs);
  if (status !== NO_ANSWER) return status < 400;
  for (const { hash } of jobs) unsure.add(hash);
  return (await stillPending(jobs))?.length === 0;
}

/** Sends each label once: of those whose answer was lost, only what hasn't arrived is sent again. */
export async function sendLabels(batch: IPrintJob[]): Promise<boolean> {
  const pending = await stillPending(batch.filter(({ hash }) => unsure.has(hash)));
  if (!pending) return false;
  const jobs = batch.filter((job) => !unsure.has(job.hash) || pending.includes(job));
  if (jobs.length > 0 && !(await hasArrived(jobs))) return false;
  for (const { hash } of batch) unsure.delete(hash);
  return true;
}
