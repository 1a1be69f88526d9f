import { LabelledValue, useGoBack, useInitialRouteState } from '@mobile/feature-kit';
import type { ICoin, IVoucher } from '@mobile/ondra-br-common-components';
import { formatDateOrEmpty, isSameCode, parseRows } from '@mobile/platform';
import { XBody, XBox, XDivider, XHeader, XPage, XTag } from '@team_tovi/kelpa';
import { Navigate } from 'react-router-dom';
import { getTotal, INITIAL_VALUES_COINS } from '../coins/coins';
import { AlertTotalValue } from '../components/AlertTotalValue';
import { TableCoins } from '../components/TableCoins';
import { useExchangeCurrency } from '../contexts/exchange-currency';
import { getTextFromVoucherStatus, IVoucherStatus } from '../vouchers/voucher-filter';

/** The service sends some figures as texts. */
const readCoins = parseRows<ICoin>({
  order: 'number',
  valueInCents: 'number',
  valueInQuality: 'number', // 1 for R$ 1, 50 for 50 centavos
  units: 'number',
  calculatedValue: 'number',
});

/** One voucher with the coins for which it was issued. */
export function DetailVoucherPage() {
  const voucher = useInitialRouteState<{ voucher?: IVoucher }>()?.voucher;
  const { tags, voucherTypes } = useExchangeCurrency();
  const goBack = useGoBack();
  if (!voucher) return <Navigate to="/exchange-currency/management" replace />;
  const { number, status, owner_name, type_id, created_at, value } = voucher;
  // Without readable coins, the table shows zeros.
  const coins = readCoins(voucher.coins) as ICoin[] | undefined;
  return (
    <XPage>
      <XHeader title={`Cupom ${number}`} tags={tags} onBack={goBack} />
      <XBody>
        <XBox gap="m">
          <XTag
            size="l"
            style={{ alignSelf: 'start' }}
            text={getTextFromVoucherStatus(status)}
            color={status === IVoucherStatus.USED ? 'sky-blue' : 'green'}
          />
          <LabelledValue bold label="Nome do usuário">
            {owner_name}
          </LabelledValue>
          <LabelledValue bold label="Tipo de cupom">
            {voucherTypes.find(({ id }) => isSameCode(id, type_id))?.type}
          </LabelledValue>
          <LabelledValue bold label="Data de cupom">
            {formatDateOrEmpty(created_at)}
          </LabelledValue>
          <XDivider />
          <TableCoins coins={coins ?? INITIAL_VALUES_COINS} />
          <AlertTotalValue
            icon="calc"
            totalValue={coins && getTotal(coins)}
            totalVoucherValue={Number(value)}
          />
        </XBox>
      </XBody>
    </XPage>
  );
}
