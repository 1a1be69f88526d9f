import { type IProduct, number2Currency } from '@mobile/ondra-br-common-components';
import { parseNumber } from '@mobile/platform';
import { type Fact, Facts } from '@mobile/task-kind';
import { type Motive, rulesOf } from '../../motives/motives';
import { marginPercent, marginValue } from '../../new-request/margin';

interface MarginFactsProps {
  product: IProduct;
  motive?: Motive;
  isManager: boolean;
}

/** The product's margin and stock, for users who manage prices. Others see only the motive. */
export function MarginFacts({ product, motive, isManager }: MarginFactsProps) {
  const { pricePmz, priceCurrent, stockDaysCurrent } = product;
  // Texts such as "0.00", or `undefined` if unknown.
  const percent = marginPercent(pricePmz, priceCurrent);
  const value = marginValue(pricePmz, priceCurrent);
  const rules = rulesOf(motive);
  const forManagers = (label: string, value: string): Fact[] =>
    isManager ? [{ label, value }] : [];
  const facts = [
    ...forManagers('PMZ', number2Currency(parseNumber(pricePmz))),
    ...forManagers('DDE', String(Math.trunc(parseNumber(stockDaysCurrent) ?? 0))),
    ...(rules ? [{ label: 'Tipo de preço', value: rules.label }] : []),
    ...forManagers('Margem %', percent ? `${percent}%` : '-'),
    ...forManagers('Margem R$', value ? `R$${value}` : '-'),
  ];
  return facts.length > 0 && <Facts facts={facts} />;
}
