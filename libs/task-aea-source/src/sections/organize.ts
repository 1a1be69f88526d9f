import { groupByProp, type ITaskSection } from '@mobile/task-kind';
import type { IWholesaleAdjustment } from '../wholesale-adjustment';

/** The section that the user has chosen, with the origin of its tasks. */
export interface SectionChoice {
  description: string;
  origin: string;
  /** The adjustment list of the tasks. Absent for tasks without one, and for all origins but "AEA". */
  list_id?: string;
}

/** An adjustment list of the back office, with the sections of its tasks. */
export interface AdjustmentList {
  id?: string;
  description: string;
  count: number;
  start_at?: string;
  end_at?: string;
  sections: ITaskSection[];
}

/** Only tasks of this origin are grouped by list. */
const BY_LIST = 'AEA';

/** An empty id means no list. */
const listOf = (task: IWholesaleAdjustment) => task.fk_stock_adjust_list || undefined;

/** Whether a task has the origin and, where tasks are grouped by list, the list. */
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

/**
 * Groups the tasks of an origin by section. Tasks of the back office ("AEA") are grouped by their lists first. So
 * either `lists` or `sections` is filled.
 */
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
