import { LoadFailed, notify, useGoBack, useNavigation, withOverlay } from '@mobile/feature-kit';
import { EXClient } from '@mobile/ondra-br-common-components';
import {
  XBody,
  XBox,
  XButton,
  XCard,
  XFooter,
  XHeader,
  XModal,
  XOptionRadioButton,
  XPage,
  XTextInput,
} from '@team_tovi/kelpa';
import { useEffect, useLayoutEffect, useState } from 'react';
import { digitsOf, hasFullLength, isComplete, maskCpf } from '../coins/customer-cpf';
import { useExchangeCurrency } from '../contexts/exchange-currency';

const PRINTED = 'Impresso';

/** Whose coins they are. */
export function CpfPage() {
  const { tags, cpf, setCpf, voucherTypes, ...state } = useExchangeCurrency();
  const { selectedVoucherType, setSelectedVoucherType, isLoadingTypes, loadTypes } = state;
  const [isRefused, setRefused] = useState(false);
  const { push } = useNavigation();
  const isWhole = isComplete(cpf);

  // Each customer begins anew.
  useLayoutEffect(() => {
    setCpf('');
    setSelectedVoucherType(undefined);
  }, [setCpf, setSelectedVoucherType]);
  // Also for types that come only after the number was typed.
  useEffect(() => {
    if (isWhole) setSelectedVoucherType(voucherTypes[0]);
  }, [isWhole, voucherTypes, setSelectedVoucherType]);

  const type = (text: string) => {
    if (!text) setSelectedVoucherType(undefined);
    const masked = maskCpf(text);
    if (masked !== undefined) setCpf(masked);
  };
  const goOn = async () => {
    const isValid = await withOverlay('Validando...', () =>
      EXClient.validCpf(digitsOf(cpf), selectedVoucherType?.id ?? ''),
    );
    if (!isValid || !hasFullLength(cpf)) return setRefused(true);
    notify('success', 'CPF validado com sucesso');
    push('/exchange-currency/setup-currenries');
  };
  return (
    <XPage>
      <XHeader title="Troca de moedas" tags={tags} onBack={useGoBack()} />
      <XBody>
        <XBox gap="l">
          <XTextInput
            label="CPF do cliente"
            inputMode="numeric"
            placeholder="Digite o CPF do cliente"
            value={cpf}
            onChange={({ target }) => type(target.value)}
          />
          {isWhole && !isLoadingTypes && voucherTypes.length === 0 && (
            <LoadFailed
              title="Não foi possível carregar os tipos de cupom"
              load={() => void loadTypes()}
            />
          )}
          {selectedVoucherType && (
            <XCard title="Tipo de cupom">
              <XBox gap="s">
                {voucherTypes
                  .filter(({ type }) => type !== PRINTED)
                  .map((voucherType) => (
                    <XOptionRadioButton
                      key={voucherType.id}
                      label={voucherType.type}
                      selected={voucherType.type === selectedVoucherType.type}
                      onChange={() => setSelectedVoucherType(voucherType)}
                    />
                  ))}
              </XBox>
            </XCard>
          )}
        </XBox>
      </XBody>
      <XFooter>
        <XButton
          size="xl"
          text="Continuar"
          disabled={!isWhole || !selectedVoucherType}
          onClick={goOn}
        />
      </XFooter>
      <XModal
        visible={isRefused}
        icon="alert-bold-filled"
        title="CPF informado inválido"
        actions={[{ key: 'back', text: 'Voltar', type: 'solid' }]}
        onActionClick={() => setRefused(false)}
        onClose={() => setRefused(false)}
      />
    </XPage>
  );
}
