import type { ReadFrom } from '@mobile/feature-kit';
import { type IPrintJob, type IStateTag, TasksClient } from '@mobile/ondra-br-common-components';
import { BRASILIA_TIME, clock, DAY_MS, formatDateOrEmpty, HOUR_MS } from '@mobile/platform';
import { originTags } from '../label-tags';

const SHOWN_FOR_MS = 7 * DAY_MS;
const LATE_AFTER_MS = 2 * HOUR_MS;

/** The store's labels that wait for their printer; none if they can't be loaded. */
export async function findPrinterSpool(readFrom: ReadFrom, store: string): Promise<IPrintJob[]> {
  const since = new Date(clock.now().getTime() - SHOWN_FOR_MS).toISOString();
  const { status, data } = await readFrom(TasksClient).findTasksByQuery<IPrintJob>({
    type: 'ee',
    state: 'PROCESSING',
    store,
    created_at: { $gte: since },
  });
  return status < 400 ? data.result : [];
}

const isLate = ({ updated_at = '' }: IPrintJob) =>
  clock.now().getTime() - Date.parse(updated_at) > LATE_AFTER_MS;

/** When the job was last sent. */
export const changedAt = ({ updated_at }: IPrintJob): string =>
  formatDateOrEmpty(updated_at, 'DD/MM/YY HH:MM', BRASILIA_TIME);

export function jobTags(job: IPrintJob): IStateTag[] {
  const printer = job.printer_type === 'mobile' ? 'Móvel' : 'Pricefy';
  const hasFailed = job.error_count || isLate(job);
  return [
    ...originTags(job),
    { text: printer, state: 'info' },
    ...(hasFailed ? [{ text: 'Possui Erro', state: 'error' } as const] : []),
  ];
}

export const jobProblem = (job: IPrintJob): string =>
  isLate(job) ? `Impressão na fila desde ${changedAt(job)}` : (job.error_message ?? '');
