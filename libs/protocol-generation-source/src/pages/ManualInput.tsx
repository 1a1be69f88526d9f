import { XBody, XBox, XButton, XFooter, XFormItem, XPage, XTextInput } from '@team_tovi/kelpa';
import { ProtocolHeader } from '../components/ProtocolHeader';
import { useProtocol } from '../contexts/ProtocolProvider';

const FIELDS = [
  { name: 'nf', label: 'Número da nota', placeholder: 'Digite o número da NF' },
  { name: 'serie', label: 'Série', placeholder: 'Digite o número de série' },
  {
    name: 'cpfCnpj',
    label: 'CPF/CNPJ do fornecedor',
    placeholder: 'Digite o CPF/CNPJ do fornecedor',
  },
] as const;

export function ManualInput() {
  const { manualData, setManualData, handleManual } = useProtocol();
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
        </XBox>
      </XBody>
      <XFooter background="gradient">
        <XButton
          text="Adicionar"
          size="l"
          disabled={FIELDS.some(({ name }) => !manualData?.[name])}
          onClick={handleManual}
        />
      </XFooter>
    </XPage>
  );
}
