import { useGoBack, useNavigation } from '@mobile/feature-kit';
import { XFooter, XHeader, XPage, XTabs, XText } from '@team_tovi/kelpa';
import { VoucherList } from '../components/VoucherList';
import { useExchangeCurrency } from '../contexts/exchange-currency';
import { useVouchers } from '../contexts/use-vouchers';
import { handleFilterVouchers, IVoucherStatus } from '../vouchers/voucher-filter';

const TABS = [
  { key: String(IVoucherStatus.VALIDATED), label: 'Validado' },
  { key: String(IVoucherStatus.USED), label: 'Utilizado' },
];

/** Lists the vouchers for the store's manager, who can also filter by value. */
export function ConsultVouchersPage() {
  const {
    tags,
    filterStatusItems: status,
    setFilterStatusItems: setStatus,
    filterValueItems: valueBand,
  } = useExchangeCurrency();
  const list = useVouchers();
  const { push } = useNavigation();
  const filteredVouchers = handleFilterVouchers(list.vouchers ?? [], status, valueBand);
  // Without title and filter, there is more room for what a search finds.
  const isSearching = list.search !== '';
  return (
    <XPage>
      <XHeader
        title={isSearching ? undefined : 'Troca de moedas'}
        tags={tags}
        onBack={useGoBack()}
        placeholder="Buscar"
        value={list.search}
        onChange={list.setSearch}
        filterTop
        onClickFilter={
          isSearching ? undefined : () => push('/exchange-currency/filter', { manager: true })
        }
      >
        <XTabs
          tabs={TABS}
          defaultKey={String(status)}
          onTabChange={(key) => {
            setStatus(Number(key));
            // Vouchers used since the list was loaded belong to the other tab.
            list.refetch();
          }}
        />
      </XHeader>
      <VoucherList
        {...list}
        filteredVouchers={filteredVouchers}
        emptyState={
          <XText weight="bold">
            Nenhum resultado <XText color="dim">encontrado</XText>
          </XText>
        }
      />
      {/* An empty band in the house's UI kit. Its stand-in shows none. */}
      <XFooter />
    </XPage>
  );
}
