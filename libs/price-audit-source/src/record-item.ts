import { unwrap, write } from '@mobile/feature-kit';
import {
  AuditPriceClient,
  type IAuditedItem,
  type IAuditedItemInput,
  type IProduct,
} from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import { isAudited } from './audited-item';

/** By how much the clocks of the device and the service may differ. */
const CLOCK_TOLERANCE_MS = 5 * 60_000;

/** Some answers only say that the item was recorded. */
const parseItem = (item?: Partial<IAuditedItem>): IAuditedItem | undefined =>
  item?._id && item.product ? (item as IAuditedItem) : undefined;

/**
 * Records an audited product once. If no answer comes, the service's list tells whether it has arrived. Gives the
 * recorded item, or `undefined` when the service only says that it has it.
 *
 * @param options `isKnownToBeNew`: the list of audited items was loaded, and lacked the product
 */
export const recordItem = (
  item: IAuditedItemInput,
  product: IProduct,
  { isKnownToBeNew = false } = {},
): Promise<IAuditedItem | undefined> =>
  write<IAuditedItem | undefined, { since: number }>({
    retryKey: `audited item ${item.STORE} ${item.MATNR}`,
    hasConflict: { skippedBecause: 'Each user has an audit of their own' },
    // Taken before the first try, for `findSent`.
    note: () => ({ since: clock.now().getTime() - CLOCK_TOLERANCE_MS }),
    send: async (writeTo) => parseItem(unwrap(await writeTo(AuditPriceClient).create(item))),
    async findSent({ since }, readFrom) {
      const items = unwrap(await readFrom(AuditPriceClient).find(item.USER)) ?? [];
      // The service also lists what was audited weeks ago.
      const isNew = ({ infos }: IAuditedItem) =>
        isKnownToBeNew || Date.parse(infos?.CREATE_AT) >= since;
      return items.find(
        (listed) =>
          listed.product?.STORE === item.STORE && isAudited([listed], product) && isNew(listed),
      );
    },
  });
