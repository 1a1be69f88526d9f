import type { IProduct, ITask, TaskProduct } from '@mobile/ondra-br-common-components';

/** Follow-ups have codes as numbers, or none if the task has none. */
const asNumber = (code: string): number | undefined => Number.parseInt(code, 10) || undefined;

const remembered = (task: ITask): TaskProduct => ({
  sku: asNumber(task.sku),
  longName: task.product_name,
  ean: asNumber(task.ean),
  basicUnit: task.unit,
  brandName: task.brand,
  sectorValue: task.sector,
  sectionValue: task.section,
  curve: task.curve,
  stockInventory: String(task.stock ?? 0),
  priceCurrent: String(task.current_price ?? 0),
  imageUrl: task.product_img,
});

/** What a follow-up tells of the product: its present record, with gaps filled from the task. */
export function followUpProduct(task: ITask, product?: Partial<IProduct>): TaskProduct {
  const current = Object.entries(product ?? {}).filter(([, value]) => value != null);
  // `...product` adds the fields that are `null` and that no task remembers: the service gets them, too.
  return { ...product, ...remembered(task), ...Object.fromEntries(current) };
}
