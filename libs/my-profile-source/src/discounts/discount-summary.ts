import type { IUserDiscounts } from '@mobile/ondra-br-common-components';

type Figure = number | null | undefined;

/** The user's discounts at one banner, in reais. Undefined is what the service left out; null counts as zero. */
export interface DiscountSummary {
  limitSales: Figure;
  limitDiscount: Figure;
  purchaseBalance: Figure;
  discountBalance: Figure;
}

const NO_DISCOUNT: DiscountSummary = {
  limitSales: 0,
  limitDiscount: 0,
  purchaseBalance: 0,
  discountBalance: 0,
};

const times = (a: Figure, b: Figure): Figure =>
  a === undefined || b === undefined ? undefined : (a ?? 0) * (b ?? 0);

/** @param flag the banner's code, a value of `FLAGS` */
export function discountSummary(answer: IUserDiscounts | undefined, flag: string): DiscountSummary {
  const found = answer?.discounts?.find(({ Bandeira }) => Bandeira === flag);
  if (!found) return NO_DISCOUNT;
  return {
    limitSales: found.Limite_Compras,
    limitDiscount: found.Limite_Desconto,
    // `Perc_Desconto` is no percentage, but how many reais can be spent for each real of discount.
    purchaseBalance: times(found.SaldoLim, found.Perc_Desconto),
    discountBalance: found.SaldoLim,
  };
}
