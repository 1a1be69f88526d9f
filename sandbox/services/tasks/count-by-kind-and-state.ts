import type { Task } from './task';

/** A row for each store, kind and state, with the number of such tasks. */
export function countByKindAndState(tasks: Task[]) {
  const rows = new Map<
    string,
    { updated_at: Date; count: number } & Pick<Task, 'type' | 'store' | 'state'>
  >();
  for (const { type, store, state, created_at, updated_at = created_at } of tasks) {
    const key = `${store}/${type}/${state}`;
    const row = rows.get(key);
    if (!row) rows.set(key, { type, store, state, count: 1, updated_at });
    else {
      row.count++;
      if (updated_at > row.updated_at) row.updated_at = updated_at;
    }
  }
  return [...rows.values()];
}
