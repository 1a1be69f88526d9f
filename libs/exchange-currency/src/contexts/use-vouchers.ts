import { latest } from '@mobile/feature-kit';
import { EXClient, type IVoucher } from '@mobile/ondra-br-common-components';
import { useCallback, useEffect, useRef, useState } from 'react';
import { wholeDays } from '../vouchers/period';
import { useExchangeCurrency } from './exchange-currency';

interface Vouchers {
  /** What is shown until the service has answered. */
  first?: IVoucher[];
  /** Gets every list that the service gives. */
  onLoaded?(vouchers: IVoucher[]): void;
}

/** The vouchers of the user's own store: those of the period, or those that a search finds. */
export function useVouchers({ first, onLoaded }: Vouchers = {}) {
  const { defaultStore, filterDateItems } = useExchangeCurrency();
  const storeId = defaultStore?.id;
  const [search, setSearch] = useState('');
  const [vouchers, setVouchers] = useState(first);
  const [hasFailed, setHasFailed] = useState(false);
  /** What the shown ones are an answer to; those of the last visit stand for the period at first. */
  const answered = useRef(JSON.stringify(['', filterDateItems]));
  const [ask] = useState(() =>
    latest(async (isNewest, text: string, days: Date[], store?: string) => {
      const period = text ? undefined : wholeDays(days);
      const found = await EXClient.getVouchers(period, text || undefined, true, store);
      if (!isNewest()) return;
      setHasFailed(!found);
      const question = JSON.stringify([text, days]);
      if (found) {
        setVouchers(found);
        answered.current = question;
        onLoaded?.(found);
      } else if (answered.current !== question) {
        setVouchers(undefined);
        answered.current = question;
      }
    }),
  );
  const load = useCallback(
    () => ask(search, filterDateItems, storeId),
    [ask, search, filterDateItems, storeId],
  );
  useEffect(() => {
    load();
    return ask.drop;
  }, [load, ask]);
  return { vouchers, hasFailed, load, search, setSearch };
}
