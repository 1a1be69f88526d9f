import { notify } from './notify';
import type { Batch } from './run-batch';

/** One notice for a whole batch, by how much of it was done. */
export function tellBatch(
  { done, failed }: Batch<unknown>,
  texts: { all: string; some: string; none: string },
): void {
  if (!failed.length) notify('success', texts.all);
  else if (done.length) notify('warning', texts.some);
  else notify('error', texts.none);
}
