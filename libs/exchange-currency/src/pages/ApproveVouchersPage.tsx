import { useGoBack, useNavigation } from '@mobile/feature-kit';
import { EXClient, type IVoucher } from '@mobile/ondra-br-common-components';
import { XEmptyState, XHeader, XPage } from '@team_tovi/kelpa';
import { useState } from 'react';
import { VoucherList } from '../components/VoucherList';
import { useExchangeCurrency } from '../contexts/exchange-currency';
import { useVouchers } from '../contexts/use-vouchers';
import { handleFilterVouchers } from '../vouchers/voucher-filter';

const saveVouchers = (vouchers: IVoucher[]) =>
  void EXClient.set('ITEMS', vouchers).catch(() =>
    console.error('The vouchers find no room on this device'),
  );

function getSavedVouchers(): IVoucher[] | undefined {
  const saved = EXClient.get('ITEMS');
  return Array.isArray(saved) ? saved : undefined;
}

/**
 * Lists the vouchers for the service desk; nothing is approved here. Until the service answers, the page shows the list
 * of the last visit.
 */
export function ApproveVouchersPage() {
  const { filterStatusItems: status } = useExchangeCurrency();
  const [savedVouchers] = useState(getSavedVouchers);
  const list = useVouchers({ placeholderData: savedVouchers, onLoaded: saveVouchers });
  const { push } = useNavigation();
  const filteredVouchers = handleFilterVouchers(list.vouchers ?? [], status);
  // An empty list has its own title.
  const title = filteredVouchers.length > 0 ? 'Troca de moedas' : 'Moedas trocadas por período';
  // Without title and filter, there is more room for what a search finds.
  const isSearching = list.search !== '';
  return (
    <XPage>
      <XHeader
        title={isSearching ? undefined : title}
        onBack={useGoBack()}
        placeholder="Buscar"
        value={list.search}
        onChange={list.setSearch}
        filterTop
        onClickFilter={isSearching ? undefined : () => push('/exchange-currency/filter')}
      />
      <VoucherList
        {...list}
        filteredVouchers={filteredVouchers}
        hasAsteriskAtPeriod
        emptyState={
          <XEmptyState
            type="all-in-order"
            centered
            title="Tudo em ordem"
            // Users know this text, though no list of vouchers has a pre-collection.
            subtitle="Não há Pré-Coleta pendente de envio"
          />
        }
      />
    </XPage>
  );
}
