import { useFetch, useReadonlyContext } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { EXClient, type IVoucherType } from '@mobile/ondra-br-common-components';
import { createContext, type ReactNode, useMemo, useState } from 'react';
import { getTotal, INITIAL_VALUES_COINS } from '../coins/coins';
import { IVoucherFilterValue, IVoucherStatus } from '../vouchers/voucher-filter';

const NONE: never[] = [];

/** A banner's kinds of vouchers, each with its rate. */
function useVoucherTypes() {
  const { userPerm, arePermissionsKnown } = useProfile();
  const flagId = userPerm?.userDefinition?.defaultStore?.flag_id;
  return useFetch({
    queryKey: ['voucher types', flagId],
    // The rights bring the user's store with the banner's id.
    enabled: arePermissionsKnown,
    async queryFn({ readFrom, isBackground }) {
      // The user hasn't asked for this refresh, and hears nothing if it fails.
      const isQuiet = isBackground;
      const types = await readFrom(EXClient).getTypeVoucher(flagId, isQuiet);
      if (!types.length) throw new Error('The rates of the vouchers can not be had');
      return types;
    },
  });
}

function useExchange() {
  const { userPerm, store } = useProfile();
  const defaultStore = userPerm?.userDefinition?.defaultStore;
  const [cpf, setCpf] = useState('');
  const types = useVoucherTypes();
  const voucherTypes = types.data ?? NONE;
  const [lastSelectedType, setSelectedVoucherType] = useState<IVoucherType>();
  // Service desks stay in this module for days: the rate may have changed since the type was chosen.
  const selectedVoucherType =
    voucherTypes.find(({ id }) => id === lastSelectedType?.id) ?? lastSelectedType;
  const [coins, setCoins] = useState(INITIAL_VALUES_COINS);
  /** The period of the lists. `undefined` until the user chooses one. */
  const [filterDateItems, setFilterDateItems] = useState<Date[]>();
  const [filterStatusItems, setFilterStatusItems] = useState<number>(IVoucherStatus.VALIDATED);
  /** Which vouchers the manager's list shows: all, or those from 100 reais up or down. */
  const [filterValueItems, setFilterValueItems] = useState<number>(IVoucherFilterValue.NONE);

  const calculatedValueCoins = getTotal(coins);
  const storeId = store?.Loja.id;
  const tags = useMemo(
    () =>
      [...(storeId ? [storeId] : []), 'Troca de moedas'].map((text) => ({
        text,
        type: 'text' as const,
      })),
    [storeId],
  );
  return {
    /** The vouchers are those of the user's own store, even while another one is chosen and stands in `tags`. */
    defaultStore,
    cpf,
    setCpf,
    voucherTypes,
    isLoadingTypes: !types.data && !types.hasFailed,
    loadTypes: types.refetch,
    selectedVoucherType,
    setSelectedVoucherType,
    coins,
    setCoins,
    calculatedValueCoins,
    /** In reais. `tax` is what a customer gets for coins worth 100 reais, such as 102. */
    calculatedVoucherValue: calculatedValueCoins * ((selectedVoucherType?.tax ?? 0) / 100),
    filterDateItems,
    setFilterDateItems,
    filterStatusItems,
    setFilterStatusItems,
    filterValueItems,
    setFilterValueItems,
    tags,
  };
}

const ExchangeCurrencyContext = createContext({} as ReturnType<typeof useExchange>);

export const ExchangeCurrencyProvider = ({ children }: { children: ReactNode }) => (
  <ExchangeCurrencyContext value={useExchange()}>{children}</ExchangeCurrencyContext>
);

/** What the pages share: the customer, the counted coins, and the filters of the lists. */
export const useExchangeCurrency = () => useReadonlyContext(ExchangeCurrencyContext);
