import { useState } from 'react';
import type { IMeterTask } from '../meter-task';

/**
 * The first task that the page has found, in its newest copy. After a colleague's step no other slips under what was
 * typed for this one.
 */
export function useOwnTask(tasks: IMeterTask[]): IMeterTask | undefined {
  const [own, setOwn] = useState(tasks[0]);
  const now = own ? (tasks.find(({ hash }) => hash === own.hash) ?? own) : tasks[0];
  if (now !== own) setOwn(now);
  return now;
}
