import {
  notify,
  rememberPage,
  UnknownOutcomeError,
  useGoBack,
  useNavigation,
  withOverlay,
} from '@mobile/feature-kit';
import { GoogleAnalytics, number2Currency, UserClient } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import { XAlert, XBody, XBox, XButton, XFooter, XHeader, XPage, XText } from '@team_tovi/kelpa';
import { useState } from 'react';
import { getDigits } from '../coins/customer-cpf';
import { Customer } from '../components/Customer';
import { TableCoins } from '../components/TableCoins';
import { useExchangeCurrency } from '../contexts/exchange-currency';
import { issueVoucher } from '../vouchers/issue-voucher';

/** Stands in the name of the voucher type that is credited to the customer's digital wallet. */
const WALLET_TYPE = 'VUVEDAVO';

/** The last step: shows coins and voucher, then issues the voucher. */
export function Summary() {
  const { tags, cpf, coins, selectedVoucherType, defaultStore, ...totals } = useExchangeCurrency();
  const { calculatedValueCoins, calculatedVoucherValue } = totals;
  const { replace } = useNavigation();
  /** Tells a second tap on "Confirmar" from the customer's next visit, which gets a voucher of its own. */
  const [visitId] = useState(() => clock.now().toISOString());

  const confirm = async () => {
    // After a reload, customer and type are forgotten, and the voucher would be worth nothing.
    if (!selectedVoucherType) {
      notify('warning', 'Informe o CPF do cliente e o tipo de cupom');
      return replace('/exchange-currency');
    }
    const store = defaultStore?.id;
    if (!store) return notify('error', 'Você não possui loja principal');
    const employee = UserClient.current();
    const voucher = {
      cpf: getDigits(cpf),
      // The service calls the employee who issues a voucher its owner.
      ownerId: employee.login ?? '',
      ownerName: employee.name,
      coins,
      store,
      voucherType: selectedVoucherType.id ?? '',
      totalVoucherValue: calculatedVoucherValue.toFixed(2),
    };
    const isHere = rememberPage();
    try {
      const issued = await withOverlay('Gerando cupom...', () => issueVoucher(voucher, visitId));
      // An earlier try without an answer had issued another one. Now that the user knows, "Confirmar" issues a new one.
      if (!issued.isForTheseCoins) {
        notify(
          'warning',
          `Um cupom de ${number2Currency(issued.value)} já foi criado para este cliente. Confirme de novo somente se ele deve receber outro.`,
          { duration: 15 },
        );
        return;
      }
    } catch (error) {
      // The client has told the user of a refusal already, but not of a missing answer.
      if (error instanceof UnknownOutcomeError) {
        notify(
          'error',
          'Não houve confirmação. O cupom pode já ter sido criado: ao confirmar de novo, isso será verificado.',
          { duration: 15 },
        );
      }
      return;
    }
    const { type } = selectedVoucherType;
    const isCredit = type.toUpperCase().includes(WALLET_TYPE);
    notify(
      'success',
      isCredit ? 'Crédito gerado na carteira digital' : 'O cupom foi criado com sucesso',
    );
    GoogleAnalytics.setLogEvent('EXCHANGE_CURRENCY_CREATE', 'CLICK', store, { type });
    if (isHere()) replace('/exchange-currency');
  };
  return (
    <XPage>
      <XHeader title="Troca de moedas" tags={tags} onBack={useGoBack()} />
      <XBody>
        <XBox gap="l">
          <Customer isBold />
          <TableCoins coins={coins} />
          {/* Not `AlertTotalValue`: that leaves out a voucher that is worth nothing. */}
          <XAlert type="info" icon="info-bold-filled">
            <XText weight="bold">Total: {number2Currency(calculatedValueCoins)}</XText>
            <XText>Total cupom: {number2Currency(calculatedVoucherValue)}</XText>
          </XAlert>
        </XBox>
      </XBody>
      <XFooter>
        <XButton size="xl" text="Confirmar" onClick={confirm} />
      </XFooter>
    </XPage>
  );
}
