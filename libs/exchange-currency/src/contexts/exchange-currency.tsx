import { useProfile } from '@mobile/my-profile-source';
import { EXClient, type IVoucherType } from '@mobile/ondra-br-common-components';
import {
  createContext,
  type ReactNode,
  useContext,
  useEffect,
  useEffectEvent,
  useMemo,
  useState,
} from 'react';
import { INITIAL_VALUES_COINS, totalOf } from '../coins/coins';
import { getDaysAgoWithZeroTime, getTodayWithZeroTime } from '../vouchers/period';
import { IVoucherFilterValue, IVoucherStatus } from '../vouchers/voucher-filter';

function useExchange() {
  const { store, userPerm } = useProfile();
  const defaultStore = userPerm?.userDefinition?.defaultStore;
  const [cpf, setCpf] = useState('');
  const [voucherTypes, setVoucherTypes] = useState<IVoucherType[]>([]);
  const [selectedVoucherType, setSelectedVoucherType] = useState<IVoucherType>();
  const [coins, setCoins] = useState(INITIAL_VALUES_COINS);
  const [filterDateItems, setFilterDateItems] = useState(() => [
    getDaysAgoWithZeroTime(5),
    getTodayWithZeroTime(),
  ]);
  const [filterStatusItems, setFilterStatusItems] = useState<number>(IVoucherStatus.VALIDATED);
  const [filterValueItems, setFilterValueItems] = useState<number>(IVoucherFilterValue.NONE);

  const [isLoadingTypes, setLoadingTypes] = useState(true);
  const loadTypes = async () => {
    setLoadingTypes(true);
    setVoucherTypes(await EXClient.getTypeVoucher(defaultStore?.flag_id));
    setLoadingTypes(false);
  };
  const loadFirstTypes = useEffectEvent(loadTypes);
  useEffect(() => {
    void loadFirstTypes();
  }, []);

  const calculatedValueCoins = totalOf(coins);
  const storeId = store?.Loja.id;
  const tags = useMemo(
    () =>
      [...(store ? [storeId ?? ''] : []), 'Troca de moedas'].map((text) => ({
        text,
        type: 'text' as const,
      })),
    [store, storeId],
  );
  return {
    defaultStore,
    cpf,
    setCpf,
    voucherTypes,
    isLoadingTypes,
    loadTypes,
    selectedVoucherType,
    setSelectedVoucherType,
    coins,
    setCoins,
    calculatedValueCoins,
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

export const useExchangeCurrency = () => ({ ...useContext(ExchangeCurrencyContext) });
