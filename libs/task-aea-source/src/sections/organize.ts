import { groupByProp, type ITaskSection } from '@mobile/task-kind';
import type { IWholesaleAdjustment } from '../wholesale-adjustment';

/** A section as it is chosen. Those of one origin are also told apart by the list that raised them. */
export interface SectionChoice {
  description: string;
  origin: string;
  /** Nothing for the tasks that no list has. */
  list_id?: string;
}

export interface AdjustmentList {
  id?: string;
  description: string;
  count: number;
  start_at?: string;
  end_at?: string;
  sections: ITaskSection[];
}

const BY_LIST = 'AEA';

/** No list is the same as one without an id. */
const listOf = (task: IWholesaleAdjustment) => task.fk_stock_adjust_list || undefined;

export const isInGroup = (
  task: IWholesaleAdjustment,
  { origin, list_id }: Omit<SectionChoice, 'description'>,
): boolean => task.origin === origin && (origin !== BY_LIST || listOf(task) === list_id);

interface Group {
  count: number;
  description: string;
}

const collator = new Intl.Collator();
const byName = (a: Group, b: Group) => collator.compare(a.description, b.description);

const ORDERS: Record<string, (a: Group, b: Group) => number> = {
  countAsc: (a, b) => a.count - b.count,
  countDesc: (a, b) => b.count - a.count,
  descriptionDesc: (a, b) => byName(b, a),
};

const sorted = <Item extends Group>(groups: Item[], order: string): Item[] =>
  [...groups].sort(ORDERS[order] ?? byName);

const sectionsOf = (tasks: IWholesaleAdjustment[], order: string): ITaskSection[] =>
  sorted(groupByProp(tasks, 'section'), order);

/** The sections of an origin's tasks. Those that lists raise are shown list by list. */
export function organize(
  tasks: IWholesaleAdjustment[],
  origin: string,
  order: string,
): { lists: AdjustmentList[]; sections: ITaskSection[] } {
  const ofOrigin = tasks.filter((task) => task.origin === origin);
  if (origin !== BY_LIST) return { lists: [], sections: sectionsOf(ofOrigin, order) };

  const lists = new Map<string | undefined, IWholesaleAdjustment[]>();
  for (const task of ofOrigin) {
    const list = lists.get(listOf(task));
    if (list) list.push(task);
    else lists.set(listOf(task), [task]);
  }
  const described = [...lists].map(([id, listed]) => {
    const { list_name, start_at, end_at } = listed[0] ?? {};
    const description = list_name || 'Sem lista';
    const sections = sectionsOf(listed, order);
    return { id, description, count: listed.length, start_at, end_at, sections };
  });
  return { lists: sorted(described, order), sections: [] };
}
