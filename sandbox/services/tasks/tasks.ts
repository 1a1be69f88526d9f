import { stores } from '../../group/stores';
import { perWorld, type World } from '../../server/world';
import { parseTaskDates } from './queries';
import { seedTasks } from './seed';
import { createIds } from './seed/task-seeder';
import type { Task } from './task';

/** Phones list the tasks in these states. */
const OPEN_STATES = new Set(['PENDING', 'IS_TOOL']);

export const isOpen = ({ state }: Task) => OPEN_STATES.has(state);

/** All tasks of the group. The tasks of a store are made when somebody first asks for them. */
class Tasks {
  private readonly stores = new Map<string, Map<string, Task>>();
  private addedCount = 0;

  constructor(private readonly world: World) {}

  ofStores(storeIds: string[] = [...stores(this.world).keys()]): Task[] {
    return storeIds.flatMap((id) => [...this.ofStore(id).values()]);
  }

  find({ store, hash }: Pick<Task, 'store' | 'hash'>): Task | undefined {
    return this.ofStore(store).get(hash);
  }

  add(record: object): Task {
    const key = `added ${++this.addedCount}`;
    return this.save(parseTaskDates({ ...record, ...createIds(key) }));
  }

  save(task: Task): Task {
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

/** Phones hear nothing of a task that was closed before. */
export function broadcastTask(world: World, task: Task, before?: Task): void {
  const flow = isOpen(task) ? 'upsert' : 'remove';
  if (flow === 'upsert' || !before || isOpen(before)) {
    world.broadcast(task.store, 'sync', { flow, task });
  }
}
