import { fetchOnce, write } from '@mobile/feature-kit';
import { type IHttpResult, MerchandiseReceiptClient } from '@mobile/ondra-br-common-components';
import type { CountedItem } from '../count/counted-item';

/** Whether the service refused to wipe a count because it has none. */
export const hadNoCount = ({ status, response }: IHttpResult): boolean =>
  status === 400 && response?.data?.message === 'Data not found';

/** Whether the service has no count any more: it was wiped now, or there was none. */
export const isGone = (result: IHttpResult): boolean => result.status < 400 || hadNoCount(result);

/**
 * The count of an invoice at the service, where every phone reads it. It is one list, always written as a whole. Its
 * key is the invoice's `countKey`.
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

  /** Writes the whole list. The service wants another call for a new one than for changes. Gives whether that worked. */
  async replace(
    key: string,
    counted: CountedItem[],
    { isNewList }: { isNewList: boolean },
  ): Promise<boolean> {
    const result = await write({
      hasConflict: {
        skippedBecause: 'The list was read just before, and has what others have counted',
      },
      findSent: {
        skippedBecause: 'The next try sends the whole list again, and replaces the first',
      },
      send: (writeTo) =>
        isNewList
          ? writeTo(MerchandiseReceiptClient).saveCache(key, counted)
          : writeTo(MerchandiseReceiptClient).keepInCache(key, counted),
    });
    // An empty list is deleted at the service, which refuses that if it has no list any more.
    return counted.length > 0 ? result.status < 400 : isGone(result);
  },

  wipe: (key: string): Promise<IHttpResult> =>
    write({
      hasConflict: { skippedBecause: 'The user wants to wipe what everybody has counted' },
      findSent: { skippedBecause: 'Wiping a count twice does no harm' },
      send: (writeTo) => writeTo(MerchandiseReceiptClient).removeCache(key),
    }),
};
