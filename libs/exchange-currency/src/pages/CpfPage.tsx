import {
  fetchOnce,
  LoadFailed,
  notify,
  rememberPage,
  takeLatest,
  useGoBack,
  useNavigation,
} from '@mobile/feature-kit';
import { EXClient, type IVoucherType } from '@mobile/ondra-br-common-components';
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
  XTextField,
} from '@team_tovi/kelpa';
import { useLayoutEffect, useState } from 'react';
import { getDigits, maskCpf } from '../coins/customer-cpf';
import { useExchangeCurrency } from '../contexts/exchange-currency';

/** The printed voucher, which isn't among the options. */
const PRINTED_TYPE = 'Impresso';
const NOT_CHECKED = 'Não foi possível validar o CPF. Verifique a conexão e tente novamente.';

/** The first step: the customer's CPF and the kind of voucher. */
export function CpfPage() {
  const { tags, cpf, setCpf, voucherTypes, ...state } = useExchangeCurrency();
  const { selectedVoucherType, setSelectedVoucherType, isLoadingTypes, loadTypes } = state;
  const [isChecking, setChecking] = useState(false);
  const [isRefused, setRefused] = useState(false);
  const { push } = useNavigation();
  /** It has points from 11 digits on. */
  const isCpfComplete = cpf.includes('.');
  /**
   * The chosen type; until the user chooses, the service's first one. That can be the printed voucher: then no option
   * is marked, and the user may still go on with it.
   */
  const voucherType = selectedVoucherType ?? (isCpfComplete ? voucherTypes[0] : undefined);

  // The page opens for the next customer, without the data of the last one.
  useLayoutEffect(() => {
    setCpf('');
    setSelectedVoucherType(undefined);
  }, [setCpf, setSelectedVoucherType]);

  /** Whether this customer can get a voucher. */
  const [validateCpf] = useState(() =>
    takeLatest(async (isLatest, ...asked: Parameters<typeof EXClient.validCpf>) => {
      const isValid = await fetchOnce(
        { because: 'Each customer is asked about anew' },
        (readFrom) => readFrom(EXClient).validCpf(...asked),
      );
      return { isValid, isLatest: isLatest() };
    }),
  );
  /** Ends the running check, which a changed CPF or type makes useless. */
  const selectType = (chosen?: IVoucherType) => {
    validateCpf.cancel();
    setChecking(false);
    setSelectedVoucherType(chosen);
  };
  const handleCpfChange = (typed: string) => {
    const changed = maskCpf(typed);
    if (changed === undefined) return; // too long: the field stays as it is
    // A whole CPF begins with the first type. While digits are deleted, the chosen one stays until the field is empty.
    if (changed.includes('.')) selectType(voucherTypes[0]);
    else selectType(typed ? voucherType : undefined);
    setCpf(changed);
  };
  const handleContinue = async () => {
    const isHere = rememberPage();
    setChecking(true);
    const { isValid, isLatest } = await validateCpf(getDigits(cpf), voucherType?.id ?? '');
    if (!isLatest || !isHere()) return; // a change has ended the check
    setChecking(false);
    if (isValid === undefined) return notify('error', NOT_CHECKED);
    if (!isValid) return setRefused(true);
    notify('success', 'CPF validado com sucesso');
    setSelectedVoucherType(voucherType);
    push('/exchange-currency/setup-currenries');
  };
  return (
    <XPage>
      <XHeader title="Troca de moedas" tags={tags} onBack={useGoBack()} />
      <XBody>
        <XBox gap="l">
          <XTextField
            label="CPF do cliente"
            inputMode="numeric"
            placeholder="Digite o CPF do cliente"
            value={cpf}
            onChange={({ target }) => handleCpfChange(target.value)}
          />
          {isCpfComplete && !isLoadingTypes && voucherTypes.length === 0 && (
            <LoadFailed title="Não foi possível carregar os tipos de cupom" onRetry={loadTypes} />
          )}
          {voucherType && (
            <XCard title="Tipo de cupom">
              <XBox gap="s">
                {voucherTypes
                  .filter(({ type }) => type !== PRINTED_TYPE)
                  .map((option) => (
                    <XOptionRadioButton
                      key={option.id}
                      label={option.type}
                      selected={option.type === voucherType.type}
                      onChange={() => selectType(option)}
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
          disabled={!isCpfComplete || !voucherType}
          loading={isChecking}
          onClick={handleContinue}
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
