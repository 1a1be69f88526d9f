import { latest } from '@mobile/feature-kit';
import { EXClient, type IVoucher } from '@mobile/ondra-br-common-components';
import { CPF, tidyWords, typedDigits } from '@mobile/platform';
import { useCallback, useEffect, useState } from 'react';
import { wholeDays } from '../vouchers/period';
import { useExchangeCurrency } from './exchange-currency';

interface Vouchers {
  /** What is shown until the service has answered. */
  first?: IVoucher[];
  /** Gets every list that the service gives. */
  onLoaded?(vouchers: IVoucher[]): void;
}

const questionOf = (text: string, days: Date[]) => JSON.stringify([text, days]);

/** A customer's CPF is known to the service by its digits. */
const soughtIn = (typed: string) =>
  /^[\d\s.-]+$/.test(typed) ? typedDigits(typed, CPF) : tidyWords(typed);

/** The vouchers of the user's own store: those of the period, or those that a search finds. */
export function useVouchers({ first, onLoaded }: Vouchers = {}) {
  const { defaultStore, filterDateItems } = useExchangeCurrency();
  const storeId = defaultStore?.id;
  const [search, setSearch] = useState('');
  const text = soughtIn(search);
  const question = questionOf(text, filterDateItems);
  /** Those of the last visit stand for the period at first. */
  const [found, setFound] = useState({ question, vouchers: first });
  const [failed, setFailed] = useState<string>();
  const [ask] = useState(() =>
    latest(async (isNewest, text: string, days: Date[], store?: string) => {
      const question = questionOf(text, days);
      const period = text ? undefined : wholeDays(days);
      const vouchers = await EXClient.getVouchers(period, text || undefined, true, store);
      if (!isNewest()) return;
      setFailed(vouchers ? undefined : question);
      if (!vouchers) return;
      setFound({ question, vouchers });
      onLoaded?.(vouchers);
    }),
  );
  const load = useCallback(
    () => ask(text, filterDateItems, storeId),
    [ask, text, filterDateItems, storeId],
  );
  useEffect(() => {
    load();
    return ask.drop;
  }, [load, ask]);
  return {
    /** Nothing before there is an answer to this very question. */
    vouchers: found.question === question ? found.vouchers : undefined,
    hasFailed: failed === question,
    load,
    search,
    setSearch,
  };
}
