import type { IProduct, TaskProduct } from '@mobile/ondra-br-common-components';
import { clock, formatErpDay } from '@mobile/platform';
import { type FollowUp, followUpProduct, takesAdjustments } from '@mobile/task-kind';
import { type IPriceAudit, leadingPrices } from './price-audit';

const asText = (value?: number | null): string | undefined => value?.toString();

/** The audit's product, as a new task wants it. */
function productOf(task: IPriceAudit, product?: IProduct): TaskProduct {
  return {
    ...followUpProduct(task),
    storeCode: task.store,
    curve: undefined,
    stockInventory: product?.stockInventory ?? asText(task.stock),
    promotionEndDate: task.is_promo ? formatErpDay(clock.now()) : undefined,
  };
}

/**
 * The tasks that a closed audit leads to: restocking ("rg") and a new label ("ee"). They carry the audit's prices;
 * `priceDizezuvu` is the price at the tills. Status 409 says that there is such a task already.
 */
export const FOLLOW_UPS: FollowUp<IPriceAudit>[] = [
  {
    kind: 'rg',
    origin: 'LCM',
    when: ({ create_new_rg_task }) => create_new_rg_task,
    ifAlreadyOpen: 'warn',
    onFail: 'stop',
    describe: (task, { product }) => ({
      product: { ...productOf(task, product), priceCurrent: asText(leadingPrices(task).new) },
    }),
  },
  {
    kind: 'ee',
    origin: 'LCM',
    when: ({ create_new_ee_task }, store) => create_new_ee_task && takesAdjustments(store),
    ifAlreadyOpen: 'warn',
    onFail: 'stop',
    describe: (task, { product }) => ({
      product: {
        ...productOf(task, product),
        priceCurrent: product?.priceCurrent ?? asText(task.current_price),
        priceDizezuvu: asText(leadingPrices(task).old),
      },
      data: { priceNew: asText(leadingPrices(task).new) },
    }),
  },
];
