import { useFetch } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { EXClient, type IVoucher } from '@mobile/ondra-br-common-components';
import { hashKey } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useState } from 'react';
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
  const queryKey = ['vouchers', searchText, days, storeId];
  const { data, hasFailed, refetch } = useFetch({
    queryKey,
    // The rights bring the user's own store.
    enabled: arePermissionsKnown,
    async queryFn({ readFrom }) {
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
  });
  /** The last data, with its key. `refetch` empties `data`, and these stay on screen until the answer comes. */
  const key = hashKey(queryKey);
  const [last, setLast] = useState<{ key: string; vouchers: IVoucher[] }>();
  if (data && last?.vouchers !== data) setLast({ key, vouchers: data });
  const previousData = last?.key === key ? last.vouchers : undefined;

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
