import { useSharedState } from '@mobile/feature-kit';
import { InputComponent } from '../../../../components/InputComponent';
import type { PageStore } from '../page-store';

/** The fields for typing an invoice, where its access key can't be read. */
export function ManualFields({ page }: { page: PageStore }) {
  const { manualData } = useSharedState(page.state);
  const { validateCpfCnpj: isTaxNumberWrong } = manualData;
  const setText = (name: 'nf' | 'serie' | 'cpfCnpj') => (text: string) =>
    page.set({ manualData: { ...page.get().manualData, [name]: text } });
  return (
    <div className="manual-container">
      <InputComponent
        label="Número da nota"
        type="tel"
        placeholder="Digite número da NF"
        value={manualData.nf}
        onChange={setText('nf')}
      />
      <InputComponent
        label="Série"
        type="tel"
        placeholder="Digite número de série"
        value={manualData.serie}
        onChange={setText('serie')}
      />
      <InputComponent
        label="CPF/CNPJ fornecedor"
        type="tel"
        max="14"
        placeholder="Digite CPF/CNPJ de fornecedor"
        value={manualData.cpfCnpj}
        showError={isTaxNumberWrong}
        showMessageError="O CPF/CNPJ precisa ter 11 ou 14 dígitos"
        onChange={setText('cpfCnpj')}
      />
    </div>
  );
}
