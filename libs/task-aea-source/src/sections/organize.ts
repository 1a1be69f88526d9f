import { groupByProp, type ITaskSection } from '@mobile/task-kind';
import type { IWholesaleAdjustment } from '../wholesale-adjustment';

/** The section that the user has chosen, with the origin of its tasks. */
export interface SelectedSection {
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
const ORIGIN_WITH_LISTS = 'AEA';

/** An empty id means no list. */
const getListId = (task: IWholesaleAdjustment) => task.fk_stock_adjust_list || undefined;

/** Whether a task has the origin and, where tasks are grouped by list, the list. */
export const isInGroup = (
  task: IWholesaleAdjustment,
  { origin, list_id }: Omit<SelectedSection, 'description'>,
): boolean =>
  task.origin === origin && (origin !== ORIGIN_WITH_LISTS || getListId(task) === list_id);

interface CountedGroup {
  count: number;
  description: string;
}

const collator = new Intl.Collator();
const byName = (a: CountedGroup, b: CountedGroup) => collator.compare(a.description, b.description);

const COMPARE_BY_ORDER: Record<string, (a: CountedGroup, b: CountedGroup) => number> = {
  countAsc: (a, b) => a.count - b.count,
  countDesc: (a, b) => b.count - a.count,
  descriptionDesc: (a, b) => byName(b, a),
};

const sortGroups = <Item extends CountedGroup>(groups: Item[], order: string): Item[] =>
  [...groups].sort(COMPARE_BY_ORDER[order] ?? byName);

const groupBySection = (tasks: IWholesaleAdjustment[], order: string): ITaskSection[] =>
  sortGroups(groupByProp(tasks, 'section'), order);

/**
 * Groups the tasks of an origin by section, those of the back office ("AEA") by their lists first. So either `lists` or
 * `sections` is filled.
 */
export function organize(
  tasks: IWholesaleAdjustment[],
  origin: string,
  order: string,
): { lists: AdjustmentList[]; sections: ITaskSection[] } {
  const ofOrigin = tasks.filter((task) => task.origin === origin);
  if (origin !== ORIGIN_WITH_LISTS) return { lists: [], sections: groupBySection(ofOrigin, order) };

  const lists = new Map<string | undefined, IWholesaleAdjustment[]>();
  for (const task of ofOrigin) {
    const list = lists.get(getListId(task));
    if (list) list.push(task);
    else lists.set(getListId(task), [task]);
  }
  const adjustmentLists = [...lists].map(([id, listTasks]) => {
    const { list_name, start_at, end_at } = listTasks[0] ?? {};
    const description = list_name || 'Sem lista';
    const sections = groupBySection(listTasks, order);
    return { id, description, count: listTasks.length, start_at, end_at, sections };
  });
  return { lists: sortGroups(adjustmentLists, order), sections: [] };
}
