import type { ListedTask } from '../src/rules/listed-task';

/** A task named after what the test asks about. It has only the fields that the test gives it. */
export const task = (name: string, fields: Partial<ListedTask> = {}): ListedTask =>
  ({
    hash: name,
    product_name: name,
    created_at: '2026-03-02T10:00:00.000Z',
    ...fields,
  }) as ListedTask;

/** "milk bread": the names of the tasks, in their order. */
export const names = (tasks: { product_name: string }[]) =>
  tasks.map(({ product_name }) => product_name).join(' ');
