import { DigitsField } from '@mobile/feature-kit';
import { CPF_OR_CNPJ } from '@mobile/platform';
import { XBody, XBox, XButton, XFooter, XFormItem, XPage, XTextInput } from '@team_tovi/kelpa';
import { ProtocolHeader } from '../components/ProtocolHeader';
import { useProtocol } from '../contexts/ProtocolProvider';

const FIELDS = [
  { name: 'nf', label: 'Número da nota', placeholder: 'Digite o número da NF' },
  { name: 'serie', label: 'Série', placeholder: 'Digite o número de série' },
] as const;

/** Looks an invoice up by its number, its series and its supplier. */
export function ManualInput() {
  const { manualData, setManualData, isSearching, handleManual } = useProtocol();
  return (
    <XPage>
      <ProtocolHeader />
      <XBody>
        <XBox gap="m">
          {FIELDS.map(({ name, label, placeholder }) => (
            <XFormItem key={name} label={label} required>
              <XTextInput
                inputMode="numeric"
                placeholder={placeholder}
                value={manualData?.[name] ?? ''}
                onChange={({ target }) => setManualData({ ...manualData, [name]: target.value })}
              />
            </XFormItem>
          ))}
          <XFormItem label="CPF/CNPJ do fornecedor" required>
            <DigitsField
              kind={CPF_OR_CNPJ}
              placeholder="Digite o CPF/CNPJ do fornecedor"
              value={manualData?.cpfCnpj ?? ''}
              onChange={(cpfCnpj) => setManualData({ ...manualData, cpfCnpj })}
            />
          </XFormItem>
        </XBox>
      </XBody>
      <XFooter background="gradient">
        <XButton
          text="Adicionar"
          size="l"
          loading={isSearching}
          disabled={!manualData?.nf || !manualData.serie || !manualData.cpfCnpj}
          onClick={handleManual}
        />
      </XFooter>
    </XPage>
  );
}
