import type { IProduct, ITask, TaskProduct } from '@mobile/ondra-br-common-components';

/** Follow-ups have codes as numbers. A task may have no bar code: then its follow-up has none either. */
const asNumber = (code: string): number | undefined => Number.parseInt(code, 10) || undefined;

/** What the task remembers of its product. */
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

/**
 * The product as a follow-up of this task tells it: as the product service has it now. What is missing there comes from
 * the task.
 */
export function followUpProduct(task: ITask, product?: Partial<IProduct>): TaskProduct {
  const current = Object.entries(product ?? {}).filter(([, value]) => value != null);
  // `...product` adds the fields that are `null` and that no task remembers: the service gets them, too.
  return { ...product, ...remembered(task), ...Object.fromEntries(current) };
}
