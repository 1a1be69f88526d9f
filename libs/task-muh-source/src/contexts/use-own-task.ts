import { useState } from 'react';
import type { IMeterTask } from '../meter-task';

/** The service writes all its times in the same way. */
const dayOf = ({ created_at }: IMeterTask) => String(created_at ?? '').slice(0, 10);

/**
 * The first task that the page has found, in its newest copy. After a colleague's step no other slips under what was
 * typed for this one.
 * @param isDaily a page that was left open goes on to the next day's task, once that of the day before is gone
 */
export function useOwnTask(tasks: IMeterTask[], isDaily = false): IMeterTask | undefined {
  const [own, setOwn] = useState(tasks[0]);
  const listed = own && tasks.find(({ hash }) => hash === own.hash);
  const next = own && isDaily ? tasks.find((task) => dayOf(task) > dayOf(own)) : undefined;
  const now = listed ?? next ?? own ?? tasks[0];
  if (now !== own) setOwn(now);
  return now;
}
