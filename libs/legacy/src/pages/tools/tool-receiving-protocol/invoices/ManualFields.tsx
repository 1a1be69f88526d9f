import { useSharedState } from '@mobile/feature-kit';
import { InputComponent } from '../../../../components/InputComponent';
import type { Page } from '../page-state';

/** The fields for typing an invoice, where its access key can't be read. */
export function ManualFields({ page }: { page: Page }) {
  const { manualData } = useSharedState(page.state);
  const type = (name: 'nf' | 'serie' | 'cpfCnpj') => (text: string) =>
    page.set({ manualData: { ...page.get().manualData, [name]: text } });
  return (
    <div className="manual-container">
      <InputComponent
        label="Número da nota"
        type="tel"
        placeholder="Digite número da NF"
        value={manualData.nf}
        onChange={type('nf')}
      />
      <InputComponent
        label="Série"
        type="tel"
        placeholder="Digite número de série"
        value={manualData.serie}
        onChange={type('serie')}
      />
      <InputComponent
        label="CPF/CNPJ fornecedor"
        type="tel"
        max="14"
        placeholder="Digite CPF/CNPJ de fornecedor"
        value={manualData.cpfCnpj}
        showError={manualData.validateCpfCnpj}
        showMessageError="O CPF/CNPJ precisa ter 11 ou 14 dígitos"
        onChange={type('cpfCnpj')}
      />
    </div>
  );
}
