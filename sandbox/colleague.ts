import { findProductByTrait, type Trait } from './group/products';
import { type Store, stores } from './group/stores';
import type { World } from './server/world';
import { answerActivity, type ColleagueAnswer, finishOpening } from './services/checklist/dailies';
import { parseTaskDates } from './services/tasks/queries';
import { createTask } from './services/tasks/seed';
import { TaskSeeder } from './services/tasks/seed/task-seeder';
import type { Task, TaskKind } from './services/tasks/task';
import { broadcastTask, tasks } from './services/tasks/tasks';

interface Fields extends Partial<Omit<Task, 'type'>> {
  /** The product that the task is about, named by what is special about it. */
  product?: Trait;
}

let createdCount = 0;

/** Acts as a colleague or as a job of the services, for tests and the lab. Phones hear at once of each change. */
export class Colleague {
  constructor(private readonly world: () => World) {}

  createTask(kind: TaskKind, { store = 'B031', product, ...fields }: Fields = {}): Task {
    const world = this.world();
    const storeRecord = stores(world).get(store) as Store;
    const fixedProduct = product && findProductByTrait(product);
    const seeder = new TaskSeeder(world, storeRecord, `colleague ${++createdCount}`, fixedProduct);
    const task = tasks(world).save({ ...createTask(seeder, kind), ...parseTaskDates(fields) });
    broadcastTask(world, task);
    return task;
  }

  updateTask(task: Task, fields: Partial<Task>): Task {
    const world = this.world();
    const before = tasks(world).find(task);
    const updated_at = world.clock.now();
    const changed = tasks(world).save({
      ...(before ?? task),
      updated_at,
      ...parseTaskDates(fields),
    });
    broadcastTask(world, changed, before);
    return changed;
  }

  closeTask(task: Task, fields: Partial<Task> = {}): Task {
    const date_closed = this.world().clock.now();
    const closed = { state: 'COMPLETED', user_closed: 'Jéssica Moreira', date_closed };
    return this.updateTask(task, { ...closed, ...fields });
  }

  /** Decides on a store's request: a minimum stock (`aem`), a competitor's price (`apc`) or a price change (`sap`). */
  answerRequest(request: Task, outcome: 'accept' | 'reject', comment = ''): Task {
    const accepted = outcome === 'accept';
    const answers: Partial<Record<TaskKind, Partial<Task>>> = {
      aem: {
        internal_status: accepted ? 'COMPLETED' : 'REJECTED',
        response_to_store: comment,
        ...(accepted && { minimum_stock_approved: request.minimum_stock_proposed }),
      },
      apc: { response_to_store: comment }, // has no outcome, only an answer
      sap: { internal_status: accepted ? 'SENDED_TO_ERP' : 'REJECTED', response: { comment } },
    };
    return this.closeTask(request, { user_closed: 'Renato Siqueira', ...answers[request.type] });
  }

  /** A printer does this, so no colleague's name is added. */
  finishPrintJob(job: Task): Task {
    return this.closeTask(job, { user_closed: job.user_closed });
  }

  /** The job stays in the queue, and says what went wrong. */
  failPrintJob(job: Task, error_message: string): Task {
    return this.updateTask(job, { error_count: (job.error_count ?? 0) + 1, error_message });
  }

  /** Answers the next open activity of today's opening, unless another one is given. */
  answerChecklist(options?: ColleagueAnswer): void {
    answerActivity(this.world(), options);
  }

  /** Hands today's opening on to the managers. */
  finishChecklist(store?: string): void {
    finishOpening(this.world(), store);
  }

  /** Makes so many changes to open tasks within about a second, ten at a time. */
  async updateManyTasks(count: number, store = 'B031'): Promise<void> {
    const open = tasks(this.world())
      .ofStores([store])
      .filter(({ state }) => state === 'PENDING');
    const pauseMs = 1000 / (count / 10);
    for (let i = 0; i < count; i++) {
      const task = open[i % open.length];
      if (task) this.updateTask(task, { stock: i });
      if (i % 10 === 9) await new Promise((resolve) => setTimeout(resolve, pauseMs));
    }
  }
}
