import { answerOf, write } from '@mobile/feature-kit';
import {
  AuditPriceClient,
  type IAuditedItem,
  type IAuditedItemInput,
  type IProduct,
} from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import { isAudited } from './audited-item';

/** The device's clock and that of the service differ by a little. */
const CLOCK_TOLERANCE = 5 * 60_000;

/** What the service tells of an item; nothing where it only says that it has it. */
const told = (item?: Partial<IAuditedItem>): IAuditedItem | undefined =>
  item?._id && item.product ? (item as IAuditedItem) : undefined;

/** Gives the item as the service has it, if it tells. @param known those of before, among which the product is not */
export const recordItem = (
  item: IAuditedItemInput,
  product: IProduct,
  known?: IAuditedItem[],
): Promise<IAuditedItem | undefined> =>
  write<IAuditedItem | undefined, { since: number }>({
    key: `audited item ${item.STORE} ${item.MATNR}`,
    isOvertaken: { because: 'Everybody audits for themselves' },
    note: () => ({ since: clock.now().getTime() - CLOCK_TOLERANCE }),
    send: async (to) => told(answerOf(await to(AuditPriceClient).create(item))),
    async find({ since }, from) {
      const items = answerOf(await from(AuditPriceClient).find(item.USER)) ?? [];
      // Without a list to compare with, an item may be one of last week.
      const isNew = ({ infos }: IAuditedItem) => known || Date.parse(infos?.CREATE_AT) >= since;
      return items.find(
        (it) => it.product?.STORE === item.STORE && isAudited([it], product) && isNew(it),
      );
    },
  });
