import { type IPrintJob, TasksClient } from '@mobile/ondra-br-common-components';

/** `unknown` after a lost answer: the labels may be printing. */
export type Sending = 'sent' | 'failed' | 'unknown';

const TIMED_OUT = 504;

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

/** Sends each label once: after a lost answer only what hasn't arrived is sent again. */
export async function sendLabels(batch: IPrintJob[], earlier?: Sending): Promise<Sending> {
  const jobs = earlier === 'unknown' ? await stillPending(batch) : batch;
  if (!jobs) return 'unknown';
  if (jobs.length === 0) return 'sent';
  const { status } = await TasksClient.print(jobs);
  if (status < 400) return 'sent';
  if (status !== TIMED_OUT) return 'failed';
  return (await stillPending(jobs))?.length === 0 ? 'sent' : 'unknown';
}
