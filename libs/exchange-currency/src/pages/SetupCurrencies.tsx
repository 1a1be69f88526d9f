import { NumberField, useGoBack, useNavigation } from '@mobile/feature-kit';
import { number2Currency } from '@mobile/ondra-br-common-components';
import { PIECES } from '@mobile/platform';
import { XBody, XBox, XButton, XCard, XFooter, XHeader, XPage, XTextInput } from '@team_tovi/kelpa';
import { useLayoutEffect } from 'react';
import { getCoinName, INITIAL_VALUES_COINS, setCoinCount } from '../coins/coins';
import { AlertTotalValue } from '../components/AlertTotalValue';
import { Customer } from '../components/Customer';
import { useExchangeCurrency } from '../contexts/exchange-currency';
import styles from './SetupCurrencies.module.css';

/** The second step: counts the customer's coins. */
export function SetupCurrencies() {
  const { tags, coins, setCoins, ...totals } = useExchangeCurrency();
  const { calculatedValueCoins, calculatedVoucherValue } = totals;
  const { replace } = useNavigation();
  // Each opening of the page begins a new count, before the last one is drawn.
  useLayoutEffect(() => setCoins(INITIAL_VALUES_COINS), [setCoins]);
  return (
    <XPage>
      <XHeader title="Troca de moedas" tags={tags} onBack={useGoBack()} />
      <XBody>
        <XBox gap="m">
          <Customer />
          {coins.map((coin) => (
            <XCard key={coin.order} title={getCoinName(coin)}>
              <div className={styles.count}>
                <NumberField
                  label="Quantidade"
                  kind={PIECES}
                  placeholder="Digite"
                  value={coin.units ? String(coin.units) : ''}
                  onChange={(typed) =>
                    setCoins((before) => setCoinCount(before, coin.order, typed))
                  }
                />
                <XTextInput label="Valor" disabled value={number2Currency(coin.calculatedValue)} />
              </div>
            </XCard>
          ))}
          <AlertTotalValue
            totalValue={calculatedValueCoins}
            totalVoucherValue={calculatedVoucherValue}
          />
        </XBox>
      </XBody>
      <XFooter>
        <XButton
          size="xl"
          text="Salvar"
          disabled={calculatedValueCoins <= 0}
          // A step back from the summary leads to the first page: this one would begin a new count.
          onClick={() => replace('/exchange-currency/summary')}
        />
      </XFooter>
    </XPage>
  );
}
