import { stores } from '../../group/stores';
import { perWorld, type World } from '../../server/world';
import { withDates } from './queries';
import { seedTasks } from './seed';
import { identity } from './seed/shop';
import type { Task } from './task';

/** The states of tasks that phones list. */
const OPEN = new Set(['PENDING', 'IS_TOOL']);

export const isOpen = ({ state }: Task) => OPEN.has(state);

/** All tasks of the group. The tasks of a store are made when somebody first asks for them. */
class Tasks {
  private readonly stores = new Map<string, Map<string, Task>>();
  private added = 0;

  constructor(private readonly world: World) {}

  of(storeIds: string[] = [...stores(this.world).keys()]): Task[] {
    return storeIds.flatMap((id) => [...this.ofStore(id).values()]);
  }

  find({ store, hash }: Pick<Task, 'store' | 'hash'>): Task | undefined {
    return this.ofStore(store).get(hash);
  }

  add(record: object): Task {
    const key = `added ${++this.added}`;
    return this.put(withDates({ ...record, ...identity(key) }));
  }

  put(task: Task): Task {
    this.ofStore(task.store).set(task.hash, task);
    return task;
  }

  private ofStore(id: string): Map<string, Task> {
    let found = this.stores.get(id);
    if (!found) {
      const store = stores(this.world).get(id);
      const seed = store ? seedTasks(this.world, store) : [];
      found = new Map(seed.map((task) => [task.hash, task]));
      this.stores.set(id, found);
    }
    return found;
  }
}

export const tasks = perWorld((world) => new Tasks(world));

/** Tells the phones of the task's store what has become of it. They hear nothing of a task that was closed before. */
export function broadcastTask(world: World, task: Task, before?: Task): void {
  const flow = isOpen(task) ? 'upsert' : 'remove';
  if (flow === 'upsert' || !before || isOpen(before)) {
    world.broadcast(task.store, 'sync', { flow, task });
  }
}
