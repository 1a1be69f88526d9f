import { useState } from 'react';
import type { IMeterTask } from '../meter-task';

/** The day as the service writes it. All its times look the same, so texts can be compared. */
const dayOf = ({ created_at }: IMeterTask) => String(created_at ?? '').slice(0, 10);

/**
 * The task that the page is about: the first one found, in its newest copy. If a colleague closes it, no other takes
 * its place under what the user has typed. Once the list is empty, the page says so.
 * @param options `isDaily`: a page left open goes on to the next day's task, once the old one is gone
 */
export function usePinnedTask(
  tasks: IMeterTask[],
  { isDaily = false } = {},
): IMeterTask | undefined {
  const [pinned, setPinned] = useState(tasks[0]);
  const listed = pinned && tasks.find(({ hash }) => hash === pinned.hash);
  const next = pinned && isDaily ? tasks.find((task) => dayOf(task) > dayOf(pinned)) : undefined;
  const shown = tasks.length > 0 ? (listed ?? next ?? pinned ?? tasks[0]) : undefined;
  if (shown !== pinned) setPinned(shown);
  return shown;
}
