import { fetchOnce, writeOnce } from '@mobile/feature-kit';
import { type IHttpResult, MerchandiseReceiptClient } from '@mobile/ondra-br-common-components';
import type { CountedItem } from '../count/counted-item';

/** Whether the service refused to wipe a count because it has none. */
export const hadNoCount = ({ status, response }: IHttpResult): boolean =>
  status === 400 && response?.data?.message === 'Data not found';

/** Whether the service has no count now: it was wiped, or there was none. */
export const isGone = (result: IHttpResult): boolean => result.status < 400 || hadNoCount(result);

/**
 * The count of an invoice at the service, where every phone reads it: one list, always written as a whole. Its key is
 * the invoice's `countKey`.
 */
export const storedCount = {
  /** Gives `undefined` when the service can't be asked. */
  async read(key: string): Promise<CountedItem[] | undefined> {
    const records = await fetchOnce(
      { because: 'The count is read anew each time somebody opens or writes it' },
      (readFrom) => readFrom(MerchandiseReceiptClient).getCache<CountedItem>(key),
    );
    return records?.filter(({ sku }) => sku); // without a number nothing tells which product was counted
  },

  /** Gives whether it worked. The service wants another call for a new list than for changes. */
  async replace(
    key: string,
    counted: CountedItem[],
    { isNewList }: { isNewList: boolean },
  ): Promise<boolean> {
    const result = await writeOnce(
      { because: 'Each try reads what others have counted, and then sends the whole list' },
      (writeTo) =>
        isNewList
          ? writeTo(MerchandiseReceiptClient).saveCache(key, counted)
          : writeTo(MerchandiseReceiptClient).keepInCache(key, counted),
    );
    // The service deletes an empty list, and refuses if it has none any more.
    return counted.length > 0 ? result.status < 400 : isGone(result);
  },

  wipe: (key: string): Promise<IHttpResult> =>
    writeOnce({ because: 'All that anybody has counted is to go' }, (writeTo) =>
      writeTo(MerchandiseReceiptClient).removeCache(key),
    ),
};
