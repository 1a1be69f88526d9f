import { LoadFailed, VirtualList } from '@mobile/feature-kit';
import type { IVoucher } from '@mobile/ondra-br-common-components';
import { XBody, XBox, XDatepickerInput, XEmptyState, XSkeleton, XText } from '@team_tovi/kelpa';
import type { ReactNode } from 'react';
import { useExchangeCurrency } from '../contexts/exchange-currency';
import type { useVouchers } from '../contexts/use-vouchers';
import { getDefaultPeriod, convertValueToDataArray as toPeriod } from '../vouchers/period';
import { AlertTotalValue } from './AlertTotalValue';
import { VoucherCard } from './VoucherCard';

interface VoucherListProps extends ReturnType<typeof useVouchers> {
  /** The loaded vouchers that pass the page's filters. */
  filteredVouchers: IVoucher[];
  /** Shown when the period has none. */
  emptyState: ReactNode;
  /** Like a required field, though the period is never empty. */
  hasAsteriskAtPeriod?: boolean;
}

const isSingle = (vouchers: IVoucher[]) => vouchers.length === 1;

/** The vouchers of a period and their sum, or those that a search has found. */
export function VoucherList(props: VoucherListProps) {
  const {
    filteredVouchers,
    emptyState,
    hasAsteriskAtPeriod,
    vouchers,
    isRefreshing,
    hasFailed,
    refetch,
    search,
  } = props;
  const { filterDateItems: period, setFilterDateItems: setPeriod } = useExchangeCurrency();
  const isEmpty = filteredVouchers.length === 0;
  // No list is called empty before the service has answered.
  const isLoading = !vouchers || (isEmpty && isRefreshing);
  const total = filteredVouchers.reduce((sum, { value }) => sum + (Number(value) || 0), 0);
  return (
    <XBody isFull={isEmpty}>
      <XBox gap="m" style={isEmpty ? { flex: 1 } : undefined}>
        {!search && (
          <XDatepickerInput
            type="range"
            format="dd/mm/yyyy"
            title="Período de data"
            placeholder="Selecione..."
            confirmText="Aceitar"
            size="s"
            required={hasAsteriskAtPeriod}
            value={period ?? getDefaultPeriod()}
            onChange={(days) => setPeriod(toPeriod(days))}
          />
        )}
        {search && !isEmpty && (
          <XText weight="bold">
            {filteredVouchers.length} {isSingle(filteredVouchers) ? 'resultado' : 'resultados'}{' '}
            <XText color="dim">{isSingle(filteredVouchers) ? 'encontrado' : 'encontrados'}</XText>
          </XText>
        )}
        {hasFailed && (
          <LoadFailed
            title={isEmpty ? undefined : 'Não foi possível atualizar a lista'}
            onRetry={refetch}
          />
        )}
        {!hasFailed && isLoading && <LoadingSkeleton />}
        {!hasFailed &&
          !isLoading &&
          isEmpty &&
          (search ? <InformativeItemDescription /> : emptyState)}
        <VirtualList
          items={filteredVouchers}
          scrollResetKey={search}
          keyOf={({ id }) => id}
          estimatedHeight={150}
          gap={12}
          renderRow={(voucher) => <VoucherCard voucher={voucher} />}
        />
        {!search && !isEmpty && <AlertTotalValue totalValue={total} />}
      </XBox>
    </XBody>
  );
}

const LoadingSkeleton = () => (
  <>
    <XSkeleton type="image" size="xl" width="xl" />
    <XSkeleton type="image" size="xl" width="xl" />
    <XSkeleton type="image" size="xl" width="xl" />
  </>
);

const InformativeItemDescription = () => (
  <XEmptyState type="not-found" centered title="Ops! Não encontramos nenhum item." />
);
