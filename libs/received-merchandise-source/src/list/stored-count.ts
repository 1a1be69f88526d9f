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
      { because: 'The count is read anew each time somebody opens or writes it' },
      (from) => from(MerchandiseReceiptClient).getCache<CountedItem>(key),
    );
    return records?.filter(({ sku }) => sku);
  },

  /** Writes the whole list. Gives whether that worked. */
  async replace(key: string, counted: CountedItem[], isNew: boolean): Promise<boolean> {
    const result = await write({
      isOvertaken: { because: 'The list was read just before, and has what others have counted' },
      find: { because: 'The next try sends the whole list again, and replaces the first' },
      send: (to) =>
        isNew
          ? to(MerchandiseReceiptClient).saveCache(key, counted)
          : to(MerchandiseReceiptClient).keepInCache(key, counted),
    });
    // An empty list is deleted at the service, which refuses that if it has no list any more.
    return counted.length > 0 ? result.status < 400 : isGone(result);
  },

  wipe: (key: string): Promise<IHttpResult> =>
    write({
      isOvertaken: { because: 'The user wants to wipe what everybody has counted' },
      find: { because: 'Wiping a count twice does no harm' },
      send: (to) => to(MerchandiseReceiptClient).removeCache(key),
    }),
};
