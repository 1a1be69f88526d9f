import { type ReadFrom, useFetch } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { EXClient, type IVoucher } from '@mobile/ondra-br-common-components';
import { useCallback, useEffect, useEffectEvent, useState } from 'react';
import { getDefaultPeriod, toWholeDays } from '../vouchers/period';
import { useExchangeCurrency } from './exchange-currency';

interface VoucherOptions {
  /** Shown until the service has answered. */
  placeholderData?: IVoucher[];
  /** Called with each list that the service sends. */
  onLoaded?(vouchers: IVoucher[]): void;
}

/** Loads the vouchers of the user's own store, by period or search. */
export function useVouchers({ placeholderData, onLoaded }: VoucherOptions = {}) {
  const { defaultStore, filterDateItems: days } = useExchangeCurrency();
  const { arePermissionsKnown } = useProfile();
  const storeId = defaultStore?.id;
  const [search, setSearch] = useState('');
  const searchText = search.trim();
  const fetchVouchers = useCallback(
    async (readFrom: ReadFrom) => {
      const period = searchText ? undefined : toWholeDays(days ?? getDefaultPeriod());
      // No page shows the pictures, but the list that the device keeps has always had them.
      const withPictures = true;
      const found = await readFrom(EXClient).getVouchers(
        period,
        searchText || undefined,
        withPictures,
        storeId,
      );
      if (!found) throw new Error('The vouchers can not be had');
      return found;
    },
    [searchText, days, storeId],
  );
  // The rights bring the user's own store.
  const { data, hasFailed, refetch } = useFetch(arePermissionsKnown ? fetchVouchers : undefined);
  /** The last data, with what fetched it. `refetch` empties `data`, and these stay on screen until the answer comes. */
  const [last, setLast] = useState<{ fetchVouchers: typeof fetchVouchers; vouchers: IVoucher[] }>();
  if (data && last?.vouchers !== data) setLast({ fetchVouchers, vouchers: data });
  const previousData = last?.fetchVouchers === fetchVouchers ? last.vouchers : undefined;

  const handleLoaded = useEffectEvent((vouchers: IVoucher[]) => onLoaded?.(vouchers));
  useEffect(() => {
    if (data) handleLoaded(data);
  }, [data]);

  /** The vouchers of `placeholderData` may be those of another period or search: they only bridge the first wait. */
  const [initialDays] = useState(days);
  const [isFirstWait, setFirstWait] = useState(true);
  if (isFirstWait && (searchText || days !== initialDays || data || hasFailed)) setFirstWait(false);
  return {
    /** `undefined` until there is an answer for this search and period. */
    vouchers: data ?? previousData ?? (isFirstWait ? placeholderData : undefined),
    isRefreshing: !data && previousData !== undefined,
    hasFailed,
    refetch,
    search,
    setSearch,
  };
}
