import { type deliverOnce, Unanswered } from '@mobile/feature-kit';
import {
  AuditPriceClient,
  type IAuditedItem,
  type IAuditedItemInput,
  type IProduct,
} from '@mobile/ondra-br-common-components';
import { NO_ANSWER } from '@mobile/platform';
import { isAudited } from './audited-item';

async function create(item: IAuditedItemInput): Promise<IAuditedItem> {
  const { status, data, message } = await AuditPriceClient.create(item);
  if (status === NO_ANSWER) throw new Unanswered(message);
  if (status >= 400) throw new Error(message);
  return data;
}

/** Gives the item as the service has it. @param known those of before, among which the product is not */
export const recordItem = (
  deliver: ReturnType<typeof deliverOnce>,
  item: IAuditedItemInput,
  product: IProduct,
  known?: IAuditedItem[],
): Promise<IAuditedItem> =>
  deliver({
    key: `${item.STORE} ${item.MATNR}`,
    send: () => create(item),
    async find() {
      // Without a list to compare with, an item may be one of last week.
      if (!known) return undefined;
      const { status, data } = await AuditPriceClient.find(item.USER);
      if (status >= 400) return undefined;
      return data?.find((it) => it.product?.STORE === item.STORE && isAudited([it], product));
    },
  });
