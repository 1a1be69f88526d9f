import type { IProduct, TaskProduct } from '@mobile/ondra-br-common-components';
import { clock, formatErpDay } from '@mobile/platform';
import { type FollowUp, followUpProduct, hasStockAndLabelTasks } from '@mobile/task-kind';
import { type IPriceAudit, mainPrices } from './price-audit';

const asText = (value?: number | null): string | undefined => value?.toString();

/** The product for a new task. Any day in `promotionEndDate` marks the task as one of an offer. */
function productOf(task: IPriceAudit, product?: IProduct): TaskProduct {
  return {
    ...followUpProduct(task),
    storeCode: task.store,
    // Like the audit, its follow-ups show no sales curve.
    curve: undefined,
    stockInventory: product?.stockInventory ?? asText(task.stock),
    promotionEndDate: task.is_promo ? formatErpDay(clock.now()) : undefined,
  };
}

/**
 * The tasks that a closed audit leads to: restocking ("rg"), with the audit's new price, and a new label ("ee"). A
 * label task names an old price (`priceDizezuvu`, which elsewhere is that of the tills) and a new one (`priceNew`). From
 * `priceCurrent`, `buildTask` works out how far the present price is from the old one.
 */
export const FOLLOW_UPS: FollowUp<IPriceAudit>[] = [
  {
    kind: 'rg',
    origin: 'LCM',
    when: ({ create_new_rg_task }) => create_new_rg_task,
    ifAlreadyOpen: 'warn',
    onFail: 'keep task open',
    describe: (task, { product }) => ({
      product: { ...productOf(task, product), priceCurrent: asText(mainPrices(task).new) },
    }),
  },
  {
    kind: 'ee',
    origin: 'LCM',
    when: ({ create_new_ee_task }, store) => create_new_ee_task && hasStockAndLabelTasks(store),
    ifAlreadyOpen: 'warn',
    onFail: 'keep task open',
    describe: (task, { product }) => ({
      product: {
        ...productOf(task, product),
        priceCurrent: product?.priceCurrent ?? asText(task.current_price),
        priceDizezuvu: asText(mainPrices(task).old),
      },
      data: { priceNew: asText(mainPrices(task).new) },
    }),
  },
];
