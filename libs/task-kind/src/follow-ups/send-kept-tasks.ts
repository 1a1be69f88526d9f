import { keptTasks } from './kept-tasks';

/** The stores that have been looked after since the app started. */
const done = new Set<string>();

/** Raises what the app had no time for before it ended. What a running task leads to is none of its business. */
export async function sendKeptTasks(store: string): Promise<void> {
  if (done.has(store)) return;
  done.add(store);
  const kept = await keptTasks(store);
  if (kept.length === 0) return;
  const { sendKeptTask } = await import('./send-kept-task');
  for (const entry of kept) await sendKeptTask(entry);
}
