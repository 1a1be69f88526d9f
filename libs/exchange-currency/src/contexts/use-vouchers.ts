import { type From, useAnswer, usePageState } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { EXClient, type IVoucher } from '@mobile/ondra-br-common-components';
import { CPF, tidySearch, typedDigits } from '@mobile/platform';
import { useCallback, useEffect, useEffectEvent, useState } from 'react';
import { latestDays, wholeDays } from '../vouchers/period';
import { useExchangeCurrency } from './exchange-currency';

interface Vouchers {
  /** What is shown until the service has answered. */
  first?: IVoucher[];
  /** Gets every list that the service gives. */
  onLoaded?(vouchers: IVoucher[]): void;
}

/** A customer's CPF is known to the service by its digits. */
function soughtIn(typed: string): string {
  const text = tidySearch(typed);
  return /^[\d\s.-]+$/.test(text) ? typedDigits(text, CPF) : text;
}

/** The vouchers of the user's own store: those of the period, or those that a search finds. */
export function useVouchers({ first, onLoaded }: Vouchers = {}) {
  const { defaultStore, filterDateItems: days } = useExchangeCurrency();
  const { areRightsKnown } = useProfile();
  const storeId = defaultStore?.id;
  const [search, setSearch] = usePageState('search', '');
  const sought = soughtIn(search);
  const ask = useCallback(
    async (from: From) => {
      const period = sought ? undefined : wholeDays(days ?? latestDays());
      const found = await from(EXClient).getVouchers(period, sought || undefined, true, storeId);
      if (!found) throw new Error('The vouchers can not be had');
      return found;
    },
    [sought, days, storeId],
  );
  const { answer, hasFailed, load } = useAnswer(areRightsKnown ? ask : undefined);
  /** What the service has last told stays while the very same is asked for again. */
  const [last, setLast] = useState<{ ask: typeof ask; vouchers: IVoucher[] }>();
  if (answer && last?.vouchers !== answer) setLast({ ask, vouchers: answer });
  const before = last?.ask === ask ? last.vouchers : undefined;

  const tell = useEffectEvent((vouchers: IVoucher[]) => onLoaded?.(vouchers));
  useEffect(() => {
    if (answer) tell(answer);
  }, [answer]);

  /** Those of the last visit stand for the period at first. */
  const [firstDays] = useState(days);
  const isFirst = !sought && days === firstDays;
  return {
    /** Nothing before there is an answer to this very question. */
    vouchers: answer ?? before ?? (isFirst ? first : undefined),
    isAskedAgain: !answer && before !== undefined,
    hasFailed,
    load,
    search,
    setSearch,
  };
}
