import { askOnce, write } from '@mobile/feature-kit';
import { type IHttpResult, MerchandiseReceiptClient } from '@mobile/ondra-br-common-components';
import type { CountedItem } from '../count/counted-item';

export const isGone = ({ status, response }: IHttpResult): boolean =>
  status < 400 || (status === 400 && response?.data?.message === 'Data not found');

/** What the service has of a count, for every phone: one list, which is only ever written as a whole. */
export const storedCount = {
  /** Gives nothing where the service doesn't tell. */
  async read(key: string): Promise<CountedItem[] | undefined> {
    const records = await askOnce(
      { because: 'Whoever opens the count or writes to it asks anew' },
      (from) => from(MerchandiseReceiptClient).getCache<CountedItem>(key),
    );
    return records?.filter(({ sku }) => sku);
  },

  /** Gives whether that worked. */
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
