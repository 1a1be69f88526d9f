import { number2Currency } from '@mobile/ondra-br-common-components';
import { XAlert, XText } from '@team_tovi/kelpa';

interface AlertTotalValueProps {
  /** Reais. */
  totalValue?: number;
  /** Left out when there is none. */
  totalVoucherValue?: number;
  icon?: 'info' | 'calc';
}

export const AlertTotalValue = ({ totalValue, totalVoucherValue, icon }: AlertTotalValueProps) => (
  <XAlert type="info" icon={icon === 'calc' ? 'calculator-filled' : 'info-bold-filled'}>
    <XText weight="bold">Total: {number2Currency(totalValue)}</XText>
    {!!totalVoucherValue && <XText>Total cupom: {number2Currency(totalVoucherValue)}</XText>}
  </XAlert>
);
