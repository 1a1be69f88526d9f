import { type ReadFrom, useFetch } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { EXClient, type IVoucher } from '@mobile/ondra-br-common-components';
import { useCallback, useEffect, useEffectEvent, useState } from 'react';
import { latestDays, wholeDays } from '../vouchers/period';
import { useExchangeCurrency } from './exchange-currency';

interface Vouchers {
  /** The vouchers to show until the service has answered. */
  first?: IVoucher[];
  /** Called with each list that the service sends. */
  onLoaded?(vouchers: IVoucher[]): void;
}

/** Loads the vouchers of the user's own store: those of the period, or those that a search finds. */
export function useVouchers({ first, onLoaded }: Vouchers = {}) {
  const { defaultStore, filterDateItems: days } = useExchangeCurrency();
  const { arePermissionsKnown } = useProfile();
  const storeId = defaultStore?.id;
  const [search, setSearch] = useState('');
  const sought = search.trim();
  const ask = useCallback(
    async (readFrom: ReadFrom) => {
      const period = sought ? undefined : wholeDays(days ?? latestDays());
      const withPictures = true;
      const found = await readFrom(EXClient).getVouchers(
        period,
        sought || undefined,
        withPictures,
        storeId,
      );
      if (!found) throw new Error('The vouchers can not be had');
      return found;
    },
    [sought, days, storeId],
  );
  const { data, hasFailed, refetch } = useFetch(arePermissionsKnown ? ask : undefined);
  /** The last answer with its question. The answer stays on screen while the same question is asked again. */
  const [last, setLast] = useState<{ ask: typeof ask; vouchers: IVoucher[] }>();
  if (data && last?.vouchers !== data) setLast({ ask, vouchers: data });
  const before = last?.ask === ask ? last.vouchers : undefined;

  const tell = useEffectEvent((vouchers: IVoucher[]) => onLoaded?.(vouchers));
  useEffect(() => {
    if (data) tell(data);
  }, [data]);

  /** The vouchers of `first` belong to the period with which the page was opened. */
  const [firstDays] = useState(days);
  const isFirst = !sought && days === firstDays;
  return {
    /** `undefined` until there is an answer for this search and period. */
    vouchers: data ?? before ?? (isFirst ? first : undefined),
    /** The vouchers on screen are being renewed. */
    isAskedAgain: !data && before !== undefined,
    hasFailed,
    refetch,
    search,
    setSearch,
  };
}
