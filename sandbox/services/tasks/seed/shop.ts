import { type Product, productsOf } from '../../../group/products';
import { onShelf, pictureOf } from '../../../group/shelf';
import type { Store } from '../../../group/stores';
import { minutesBefore } from '../../../server/dates';
import { createRandom, type Random } from '../../../server/random';
import type { World } from '../../../server/world';
import type { Kind, Task, TaskStep } from '../task';

/** Ages of tasks are all in minutes. */
export const HOUR_MINUTES = 60;
export const DAY_MINUTES = 24 * HOUR_MINUTES;

/** Who works there: display name and login. */
const STAFF = [
  ['Diego Nascimento', 'DNASCIMENTO'],
  ['Jéssica Moreira', 'JMOREIRA'],
  ['Wellington Barros', 'WBARROS'],
  ['Tainá Ribeiro', 'TRIBEIRO'],
  ['Rosângela Teixeira', 'RTEIXEIRA'],
  ['Anderson Lira', 'ALIRA'],
] as const;

type Worker = (typeof STAFF)[number];

type Draft = Partial<Omit<Task, 'type'>>;

/** Makes the tasks of one store. What it draws at random is the same at every start. */
export class Shop {
  readonly random: Random;
  readonly tasks: Task[] = [];
  private readonly shelves: Product[];
  private next: number;

  constructor(
    readonly world: World,
    readonly store: Store,
    /** What the tasks are made for. Each occasion draws other products, people and times. */
    private readonly occasion = 'seed',
    /** The product that all tasks are about; any when missing. */
    private readonly only?: Product,
  ) {
    this.random = createRandom(`${occasion} ${store.id}`);
    this.shelves = productsOf(store.id).filter((it) => it.trait !== 'inactive');
    this.next = this.random.int(0, 300);
  }

  /** The store that most people and tests look at. */
  get isMain(): boolean {
    return this.store.id === 'B031';
  }

  ago = (minutes: number): Date => minutesBefore(this.world.startedAt, minutes);

  ahead = (days: number): Date => this.ago(-days * DAY_MINUTES);

  worker = (): Worker => this.random.pick(STAFF);

  /** An entry of a task's history, so many minutes old. */
  step(minutes: number, role: string, action: string, more: Partial<TaskStep> = {}): TaskStep {
    const [username_action, userad_action] = this.worker();
    const date_action = this.ago(minutes).toISOString();
    const who = role === 'SYSTEM' ? {} : { username_action, userad_action };
    return { date_action, ...who, type_user_action: role, type_action: action, ...more };
  }

  /** The next product that comes up; none comes twice before all have. */
  product(): Product {
    if (this.only) return this.only;
    this.next = (this.next + 37) % this.shelves.length;
    return this.shelves[this.next] as Product;
  }

  /** A task about a product, so many minutes old. */
  add(type: Kind, minutes: number, draft: Draft = {}, product = this.product()): Task {
    const shelf = onShelf(this.world, this.store, product);
    return this.addBare(type, minutes, {
      sku: String(shelf.sku),
      product_name: shelf.longName,
      ean: String(shelf.ean),
      unit: shelf.basicUnit,
      brand: shelf.brandName,
      sector: shelf.sectorValue,
      section: shelf.sectionValue,
      curve: shelf.curve,
      stock: Number(shelf.stockInventory),
      current_price: Number(shelf.priceCurrent),
      product_img: pictureOf(this.world, product),
      ...draft,
    });
  }

  /** A task that is about no product. */
  addBare(type: Kind, minutes: number, draft: Draft): Task {
    const { id, flag_id, flag_flag, region_id, region_description } = this.store;
    const [user_name, user] = this.worker();
    const byJob = !draft.generate_by;
    const task: Task = {
      ...identity(`${this.occasion} ${id}/${this.tasks.length}`),
      type,
      category: 'task',
      country: 'br',
      state: 'PENDING',
      created_at: this.ago(minutes),
      store: id,
      origin: type.toUpperCase(),
      flag_id,
      flag_name: flag_flag,
      region_id,
      region_name: region_description,
      generate_by: 'job',
      ...(byJob ? {} : { user_name, user, user_role: 'CONFERENTE' }),
      ...draft,
    };
    this.tasks.push(task);
    return task;
  }

  /** What a task holds once somebody has finished it. */
  closed(minutes: number, state = 'COMPLETED'): Draft {
    const [user_closed] = this.worker();
    const date_closed = this.ago(minutes);
    return { state, user_closed, date_closed, updated_at: date_closed };
  }

  times(count: number, work: (place: number) => void): void {
    for (let place = 0; place < count; place++) work(place);
  }
}

/** Ids such as the service gives. The same key always gives the same ones. */
export function identity(key: string): Pick<Task, '_id' | 'hash'> {
  const random = createRandom(key);
  const eight = () => random.int(0x10000000, 0xffffffff).toString(16);
  return { _id: eight() + eight() + eight(), hash: eight() + eight() + eight() + eight() };
}
