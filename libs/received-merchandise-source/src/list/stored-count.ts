import { askOnce, write } from '@mobile/feature-kit';
import { type IHttpResult, MerchandiseReceiptClient } from '@mobile/ondra-br-common-components';
import type { CountedItem } from '../count/counted-item';

/** Whether the service has no count any more: it was wiped now, or there was none. */
export const isGone = ({ status, response }: IHttpResult): boolean =>
  status < 400 || (status === 400 && response?.data?.message === 'Data not found');

/** The count of an invoice at the service, where every phone reads it. It is one list, always written as a whole. */
export const storedCount = {
  /** Gives `undefined` when the service can't be asked. */
  async read(key: string): Promise<CountedItem[] | undefined> {
    const records = await askOnce(
      { because: 'Whoever opens the count or writes to it asks anew' },
      (from) => from(MerchandiseReceiptClient).getCache<CountedItem>(key),
    );
    return records?.filter(({ sku }) => sku);
  },

  /** Writes the whole list. Gives whether that worked. */
  async replace(key: string, counted: CountedItem[], isNew: boolean): Promise<boolean> {
    const result = await write({
      isOvertaken: { because: 'What others have counted was read just before, and is in the list' },
      find: { because: 'It goes out again as a whole, and then replaces itself' },
      send: (to) =>
        isNew
          ? to(MerchandiseReceiptClient).saveCache(key, counted)
          : to(MerchandiseReceiptClient).keepInCache(key, counted),
    });
    return counted.length > 0 ? result.status < 400 : isGone(result);
  },

  wipe: (key: string): Promise<IHttpResult> =>
    write({
      isOvertaken: { because: 'Whoever wipes a count means that of everybody' },
      find: { because: 'What is gone can be wiped again' },
      send: (to) => to(MerchandiseReceiptClient).removeCache(key),
    }),
};
