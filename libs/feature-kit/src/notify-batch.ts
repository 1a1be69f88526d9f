import { type NoticeOptions, notify } from './notify';
import type { Batch } from './run-batch';

/** One notice for a whole batch, by how much of it was done. */
export function notifyBatch(
  { done, failed }: Pick<Batch<unknown>, 'done' | 'failed'>,
  texts: { all: string; some: string; none: string },
  options?: NoticeOptions,
): void {
  if (!failed.length) notify('success', texts.all, options);
  else if (done.length) notify('warning', texts.some, options);
  else notify('error', texts.none, options);
}
