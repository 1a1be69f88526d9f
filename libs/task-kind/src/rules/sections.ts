import type { ITask } from '@mobile/ondra-br-common-components';
import type { SectionOrderKey } from '../task-kinds';
import { by } from './compare';
import { readProp, type TaskProp } from './read-prop';

/** A part of a list, such as a section of the store or an online channel, and how many tasks it has. */
export interface ITaskSection {
  description: string;
  count: number;
}

export function groupByProp(tasks: ITask[], prop: TaskProp): (ITaskSection & { tasks: ITask[] })[] {
  const groups = new Map<string, ITask[]>();
  for (const task of tasks) {
    const description = readProp(task, prop);
    const group = groups.get(description);
    if (group) group.push(task);
    else groups.set(description, [task]);
  }
  return [...groups].map(([description, grouped]) => ({
    description,
    count: grouped.length,
    tasks: grouped,
  }));
}

const count = (section: ITaskSection) => section.count;
const description = (section: ITaskSection) => section.description;

const ORDERS: Record<SectionOrderKey, (a: ITaskSection, b: ITaskSection) => number> = {
  countAsc: by(count),
  countDesc: by(count, -1),
  descriptionAsc: by(description),
  descriptionDesc: by(description, -1),
};

/** An unknown order sorts by name, from A to Z. */
export const sortSections = <Section extends ITaskSection>(sections: Section[], order: string) =>
  [...sections].sort(ORDERS[order as SectionOrderKey] ?? ORDERS.descriptionAsc);
