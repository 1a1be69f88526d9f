import { LabelledValue } from '@mobile/feature-kit';
import { XBox } from '@team_tovi/kelpa';
import { writeCpf } from '../coins/customer-cpf';
import { useExchangeCurrency } from '../contexts/exchange-currency';

/** The customer's CPF and the kind of voucher that they get. */
export function Customer() {
  const { cpf, selectedVoucherType } = useExchangeCurrency();
  return (
    <XBox gap="s">
      <LabelledValue bold label="Tipo de cupom">
        {selectedVoucherType?.type}
      </LabelledValue>
      {cpf && (
        <LabelledValue bold label="CPF do cliente">
          {writeCpf(cpf) ?? cpf}
        </LabelledValue>
      )}
    </XBox>
  );
}
