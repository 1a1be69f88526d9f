import { getProductsOfStore, type Product } from '../../../group/products';
import { getPictureUrl, getStoreProduct } from '../../../group/store-products';
import type { Store } from '../../../group/stores';
import { minutesBefore } from '../../../server/dates';
import { createRandom, type Random } from '../../../server/random';
import type { World } from '../../../server/world';
import type { Task, TaskKind, TaskStep } from '../task';

/** Ages of tasks are all in minutes. */
export const MINUTES_PER_HOUR = 60;
export const MINUTES_PER_DAY = 24 * MINUTES_PER_HOUR;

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

type TaskFields = Partial<Omit<Task, 'type'>>;

/** Makes the tasks of one store. What it draws at random is the same at every start. */
export class TaskSeeder {
  readonly random: Random;
  readonly tasks: Task[] = [];
  private readonly products: Product[];
  private productIndex: number;

  constructor(
    readonly world: World,
    readonly store: Store,
    /** Another one gives other products, people and times. */
    private readonly randomSeed = 'seed',
    /** The product that all tasks are about; any when missing. */
    private readonly fixedProduct?: Product,
  ) {
    this.random = createRandom(`${randomSeed} ${store.id}`);
    this.products = getProductsOfStore(store.id).filter((it) => it.trait !== 'inactive');
    this.productIndex = this.random.int(0, 300);
  }

  /** The store that most people and tests look at. */
  get isMainStore(): boolean {
    return this.store.id === 'B031';
  }

  minutesAgo = (minutes: number): Date => minutesBefore(this.world.startedAt, minutes);

  inDays = (days: number): Date => this.minutesAgo(-days * MINUTES_PER_DAY);

  pickWorker = (): Worker => this.random.pick(STAFF);

  /** An entry of a task's history. */
  createStep(
    minutes: number,
    role: string,
    action: string,
    fields: Partial<TaskStep> = {},
  ): TaskStep {
    const [username_action, userad_action] = this.pickWorker();
    const date_action = this.minutesAgo(minutes).toISOString();
    const author = role === 'SYSTEM' ? {} : { username_action, userad_action };
    return { date_action, ...author, type_user_action: role, type_action: action, ...fields };
  }

  /** None comes twice before all have. */
  nextProduct(): Product {
    if (this.fixedProduct) return this.fixedProduct;
    this.productIndex = (this.productIndex + 37) % this.products.length;
    return this.products[this.productIndex] as Product;
  }

  addOfAge(
    type: TaskKind,
    minutes: number,
    fields: TaskFields = {},
    product = this.nextProduct(),
  ): Task {
    const storeProduct = getStoreProduct(this.world, this.store, product);
    return this.addWithoutProduct(type, minutes, {
      sku: String(storeProduct.sku),
      product_name: storeProduct.longName,
      ean: String(storeProduct.ean),
      unit: storeProduct.basicUnit,
      brand: storeProduct.brandName,
      sector: storeProduct.sectorValue,
      section: storeProduct.sectionValue,
      curve: storeProduct.curve,
      stock: Number(storeProduct.stockInventory),
      current_price: Number(storeProduct.priceCurrent),
      product_img: getPictureUrl(this.world, product),
      ...fields,
    });
  }

  addWithoutProduct(type: TaskKind, minutes: number, fields: TaskFields): Task {
    const { id, flag_id, flag_flag, region_id, region_description } = this.store;
    const [user_name, user] = this.pickWorker();
    const isFromJob = !fields.generate_by;
    const task: Task = {
      ...createIds(`${this.randomSeed} ${id}/${this.tasks.length}`),
      type,
      category: 'task',
      country: 'br',
      state: 'PENDING',
      created_at: this.minutesAgo(minutes),
      store: id,
      origin: type.toUpperCase(),
      flag_id,
      flag_name: flag_flag,
      region_id,
      region_name: region_description,
      generate_by: 'job',
      ...(isFromJob ? {} : { user_name, user, user_role: 'CONFERENTE' }),
      ...fields,
    };
    this.tasks.push(task);
    return task;
  }

  closedMinutesAgo(minutes: number, state = 'COMPLETED'): TaskFields {
    const [user_closed] = this.pickWorker();
    const date_closed = this.minutesAgo(minutes);
    return { state, user_closed, date_closed, updated_at: date_closed };
  }

  times(count: number, callback: (index: number) => void): void {
    for (let index = 0; index < count; index++) callback(index);
  }
}

/** Ids such as the service gives. The same key always gives the same ones. */
export function createIds(key: string): Pick<Task, '_id' | 'hash'> {
  const random = createRandom(key);
  const randomHex = () => random.int(0x10000000, 0xffffffff).toString(16);
  return {
    _id: randomHex() + randomHex() + randomHex(),
    hash: randomHex() + randomHex() + randomHex() + randomHex(),
  };
}
