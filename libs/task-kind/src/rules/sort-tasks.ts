import type { ITask } from '@mobile/ondra-br-common-components';
import type { OrderKey } from '../task-kinds';
import { by } from './compare';
import type { ListedTask } from './listed-task';

type Order = (a: ListedTask, b: ListedTask) => number;

const created = (task: ITask) => task.created_at ?? '';
const name = (task: ITask) => task.product_name ?? '';
const price = (task: ITask) => Number(task.current_price ?? 0);
const stock = (task: ITask) => Number(task.stock ?? 0);

const first = (isFirst: (task: ListedTask) => boolean): Order =>
  by((task) => (isFirst(task) ? 0 : 1));

const oldest = by(created);

function firstOfOrigin(origin: string): Order {
  const ofOrigin = first((task) => task.origin === origin);
  return (a, b) => ofOrigin(a, b) || oldest(a, b);
}

const ORDERS: Record<OrderKey, Order> = {
  createdAsc: oldest,
  createdDesc: by(created, -1),
  descriptionAsc: by(name),
  descriptionDesc: by(name, -1),
  priceAsc: by(price),
  priceDesc: by(price, -1),
  stockAsc: by(stock),
  stockDesc: by(stock, -1),
  aneFirst: firstOfOrigin('ANE'), // in the stockroom, but not on the shelf
  divergenceFirst: firstOfOrigin('DPE'), // another price on the shelf
  priceBigger: first((task) => task.is_price_increased === true),
  priceLower: first((task) => task.is_price_increased !== true),
};

/** Equal tasks stay in the order that they had. */
export const sortTasks = <Task extends ITask>(
  tasks: Task[],
  order: string,
  otherwise: OrderKey = 'createdAsc',
): Task[] => [...tasks].sort(ORDERS[order as OrderKey] ?? ORDERS[otherwise]);
