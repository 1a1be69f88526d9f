import { answerOf, write } from '@mobile/feature-kit';
import {
  AuditPriceClient,
  type IAuditedItem,
  type IAuditedItemInput,
  type IProduct,
} from '@mobile/ondra-br-common-components';
import { isAudited } from './audited-item';

/** Gives the item as the service has it. @param known those of before, among which the product is not */
export const recordItem = (
  item: IAuditedItemInput,
  product: IProduct,
  known?: IAuditedItem[],
): Promise<IAuditedItem> =>
  write({
    key: `audited item ${item.STORE} ${item.MATNR}`,
    isOvertaken: { because: 'Everybody audits for themselves' },
    send: async () => answerOf<IAuditedItem>(await AuditPriceClient.create(item)),
    async find() {
      // Without a list to compare with, an item may be one of last week.
      if (!known) return undefined;
      const { status, data } = await AuditPriceClient.find(item.USER);
      if (status >= 400) return undefined;
      return data?.find((it) => it.product?.STORE === item.STORE && isAudited([it], product));
    },
  });
