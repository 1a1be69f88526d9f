import { LabelledValue } from '@mobile/feature-kit';
import { XBox } from '@team_tovi/kelpa';
import { Fragment } from 'react';
import { useExchangeCurrency } from '../contexts/exchange-currency';

/** The customer's CPF and the kind of voucher that they get. */
export function Customer({ isBold }: { isBold?: boolean }) {
  const { cpf, selectedVoucherType } = useExchangeCurrency();
  const Value = isBold ? 'b' : Fragment;
  return (
    <XBox gap="s">
      <LabelledValue label="Tipo de cupom">
        <Value>{selectedVoucherType?.type}</Value>
      </LabelledValue>
      {cpf && (
        <LabelledValue label="CPF do cliente">
          <Value>{cpf}</Value>
        </LabelledValue>
      )}
    </XBox>
  );
}
