import { useState } from 'react';
import type { IMeterTask } from '../meter-task';

/** The day as the service writes it. It writes all its times in the same way, so texts can be compared. */
const dayOf = ({ created_at }: IMeterTask) => String(created_at ?? '').slice(0, 10);

/**
 * The task that the page is about: the first that it has found, in its newest copy. If a colleague closes it, no other
 * takes its place under what the user has typed. There is none once the list is empty.
 * @param isDaily whether a page that was left open goes on to the next day's task, once the old one is gone
 */
export function useOwnTask(tasks: IMeterTask[], isDaily = false): IMeterTask | undefined {
  const [own, setOwn] = useState(tasks[0]);
  const listed = own && tasks.find(({ hash }) => hash === own.hash);
  const next = own && isDaily ? tasks.find((task) => dayOf(task) > dayOf(own)) : undefined;
  const shown = tasks.length > 0 ? (listed ?? next ?? own ?? tasks[0]) : undefined;
  if (shown !== own) setOwn(shown);
  return shown;
}
