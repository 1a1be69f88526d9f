import type { ITask } from '@mobile/ondra-br-common-components';
import type { OrderKey } from '../task-kinds';
import { by } from './compare';

type Order = (a: ITask, b: ITask) => number;

const created = (task: ITask) => task.created_at ?? '';
const name = (task: ITask) => task.product_name ?? '';
const price = (task: ITask) => Number(task.current_price ?? 0);
const stock = (task: ITask) => Number(task.stock ?? 0);

const first =
  (isFirst: (task: ITask) => boolean): Order =>
  (a, b) =>
    Number(isFirst(b)) - Number(isFirst(a)) || by(created)(a, b);

const ORDERS: Partial<Record<OrderKey, Order>> = {
  createdAsc: by(created),
  createdDesc: by(created, -1),
  descriptionAsc: by(name),
  descriptionDesc: by(name, -1),
  priceAsc: by(price),
  priceDesc: by(price, -1),
  stockAsc: by(stock),
  stockDesc: by(stock, -1),
  aneFirst: first((task) => task.origin === 'ANE'),
};

/** Tasks with equal keys keep the order that the bucket gives them. */
export const sortTasks = (tasks: ITask[], order: string): ITask[] =>
  [...tasks].sort(ORDERS[order as OrderKey] ?? by(created));
