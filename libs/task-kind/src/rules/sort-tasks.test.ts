import { expect, test } from 'vitest';
import { names, task } from '../../testing/task';
import { TASK_KINDS } from '../task-kinds';
import { sortTasks } from './sort-tasks';

const at = (hour: number) => `2026-03-02T${hour}:00:00.000Z`;

const tasks = [
  task('Bolo', { created_at: at(12), current_price: 10, stock: 3, origin: 'DPE' }),
  task('arroz', { created_at: at(10), current_price: 9.5, origin: 'ANE' }),
  task('Água', { created_at: at(11), stock: -2, is_price_increased: true }),
  task('Café', { created_at: at(10), current_price: 200, stock: 12, origin: 'ANE' }),
];

// Capitals come before small letters, and accented letters last. A missing price or stock counts as 0. Tasks that are
// equal in an order stay as they came.
test.each([
  ['createdAsc', 'arroz Café Água Bolo'],
  ['createdDesc', 'Bolo Água arroz Café'],
  ['descriptionAsc', 'Bolo Café arroz Água'],
  ['descriptionDesc', 'Água arroz Café Bolo'],
  ['priceAsc', 'Água arroz Bolo Café'],
  ['priceDesc', 'Café Bolo arroz Água'],
  ['stockAsc', 'Água arroz Bolo Café'],
  ['stockDesc', 'Café Bolo arroz Água'],
  ['aneFirst', 'arroz Café Água Bolo'],
  ['divergenceFirst', 'Bolo arroz Café Água'],
  ['priceBigger', 'Água Bolo arroz Café'],
  ['priceLower', 'Bolo arroz Café Água'],
  ['unknown', 'arroz Café Água Bolo'],
])('the order %s gives %s', (order, sorted) => expect(names(sortTasks(tasks, order))).toBe(sorted));

test('an unknown order acts as the one that the list names', () => {
  expect(names(sortTasks(tasks, 'createdAs', 'descriptionAsc'))).toBe('Bolo Café arroz Água');
});

test('a kind starts in an order that it offers', () => {
  for (const { sortOrders, defaultOrder } of Object.values(TASK_KINDS)) {
    expect(sortOrders.map(({ value }) => value)).toContain(defaultOrder);
  }
});
