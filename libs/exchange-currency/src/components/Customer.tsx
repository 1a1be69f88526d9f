import { LabelledValue } from '@mobile/feature-kit';
import { XBox } from '@team_tovi/kelpa';
import { writeCpf } from '../coins/customer-cpf';
import { useExchangeCurrency } from '../contexts/exchange-currency';

/** For whom the coins are counted, and what the customer gets for them. */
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
