import { useGoBack, useInitialRouteState } from '@mobile/feature-kit';
import {
  XBody,
  XBox,
  XButton,
  XFooter,
  XHeader,
  XOptionRadioButton,
  XPage,
  XText,
} from '@team_tovi/kelpa';
import { useExchangeCurrency } from '../contexts/exchange-currency';
import {
  IVoucherFilterValue as Band,
  FILTER_VALUE,
  getTextFromVoucherStatus,
  IVoucherStatus,
} from '../vouchers/voucher-filter';

const BANDS = [
  { label: 'Acima de R$ 0', band: Band.NONE },
  { label: `Acima de R$${FILTER_VALUE}`, band: Band.BIGGER_THAN },
  { label: `Abaixo de R$${FILTER_VALUE}`, band: Band.LESS_THAN },
];

/** Each choice applies at once; "Guardar" only leads back. */
export function FilterPage() {
  const isManager = useInitialRouteState<{ manager?: boolean }>()?.manager;
  const filters = useExchangeCurrency();
  const goBack = useGoBack();
  // The service desk only looks for vouchers that customers can still use.
  const statuses = isManager ? Object.values(IVoucherStatus) : [IVoucherStatus.VALIDATED];
  return (
    <XPage>
      <XHeader title="Filtro" onBack={goBack} />
      <XBody>
        <XBox gap="l">
          {isManager && (
            <XBox gap="s">
              <XText weight="bold">Valor</XText>
              {BANDS.map(({ label, band }) => (
                <XOptionRadioButton
                  key={band}
                  label={label}
                  selected={band === filters.filterValueItems}
                  onChange={() => filters.setFilterValueItems(band)}
                />
              ))}
            </XBox>
          )}
          <XBox gap="s">
            <XText weight="bold">Status</XText>
            {statuses.map((status) => (
              <XOptionRadioButton
                key={status}
                label={getTextFromVoucherStatus(status)}
                selected={status === filters.filterStatusItems}
                onChange={() => filters.setFilterStatusItems(status)}
              />
            ))}
          </XBox>
        </XBox>
      </XBody>
      <XFooter>
        <XButton size="xl" text="Guardar" onClick={goBack} />
      </XFooter>
    </XPage>
  );
}
