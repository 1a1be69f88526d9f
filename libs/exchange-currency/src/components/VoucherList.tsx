import { LoadFailed, VirtualList } from '@mobile/feature-kit';
import type { IVoucher } from '@mobile/ondra-br-common-components';
import { XBody, XBox, XDatepickerInput, XEmptyState, XSkeleton, XText } from '@team_tovi/kelpa';
import type { ReactNode } from 'react';
import { useExchangeCurrency } from '../contexts/exchange-currency';
import type { useVouchers } from '../contexts/use-vouchers';
import { convertValueToDataArray, latestDays } from '../vouchers/period';
import { AlertTotalValue } from './AlertTotalValue';
import { VoucherCard } from './VoucherCard';

interface VoucherListProps extends ReturnType<typeof useVouchers> {
  /** The loaded vouchers that pass the page's filters. */
  shown: IVoucher[];
  /** What is shown when the period has none. */
  nothing: ReactNode;
  isPeriodRequired?: boolean;
}

const isOne = (vouchers: IVoucher[]) => vouchers.length === 1;

/** The vouchers of a period and their sum, or those that a search has found. */
export function VoucherList(props: VoucherListProps) {
  const { shown, nothing, isPeriodRequired, vouchers, isAskedAgain, hasFailed, refetch, search } =
    props;
  const { filterDateItems, setFilterDateItems } = useExchangeCurrency();
  const isEmpty = shown.length === 0;
  // An empty list isn't called empty before the service has answered.
  const isLoading = !vouchers || (isEmpty && isAskedAgain);
  const total = shown.reduce((sum, { value }) => sum + (Number(value) || 0), 0);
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
            required={isPeriodRequired}
            value={filterDateItems ?? latestDays()}
            onChange={(days) => setFilterDateItems(convertValueToDataArray(days))}
          />
        )}
        {search && !isEmpty && (
          <XText weight="bold">
            {shown.length} {isOne(shown) ? 'resultado' : 'resultados'}{' '}
            <XText color="dim">{isOne(shown) ? 'encontrado' : 'encontrados'}</XText>
          </XText>
        )}
        {hasFailed && (
          <LoadFailed
            title={isEmpty ? undefined : 'Não foi possível atualizar a lista'}
            onRetry={refetch}
          />
        )}
        {!hasFailed && isLoading && <Coming />}
        {!hasFailed && !isLoading && isEmpty && (search ? <InformativeItemDescription /> : nothing)}
        <VirtualList
          items={shown}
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

const Coming = () => (
  <>
    <XSkeleton type="image" size="xl" width="xl" />
    <XSkeleton type="image" size="xl" width="xl" />
    <XSkeleton type="image" size="xl" width="xl" />
  </>
);

const InformativeItemDescription = () => (
  <XEmptyState type="not-found" centered title="Ops! Não encontramos nenhum item." />
);
