import { number2Currency } from '@mobile/ondra-br-common-components';
import { XAlert, XText } from '@team_tovi/kelpa';

interface AlertTotalValueProps {
  /** What the coins are worth, in reais. */
  totalValue?: number;
  /** What the voucher is worth, in reais. */
  totalVoucherValue?: number;
  icon?: 'info' | 'calc';
}

/** The sum below a list of coins or vouchers. */
export const AlertTotalValue = ({ totalValue, totalVoucherValue, icon }: AlertTotalValueProps) => (
  <XAlert type="info" icon={icon === 'calc' ? 'calculator-filled' : 'info-bold-filled'}>
    <XText weight="bold">Total: {number2Currency(totalValue)}</XText>
    {!!totalVoucherValue && <XText>Total cupom: {number2Currency(totalVoucherValue)}</XText>}
  </XAlert>
);
