/** Null counts as 0. */
type Figure = number | null;

/** What an employee may spend at a banner, in reais. */
export interface IDiscountLimit {
  /** The banner's two letters. */
  Bandeira: string;
  Limite_Compras?: Figure;
  Limite_Desconto?: Figure;
  /** The discount that is left. */
  SaldoLim?: Figure;
  /** No percentage: how many reais can be spent for each real of discount. */
  Perc_Desconto?: Figure;
}

/** A purchase at a discount. */
export interface IDiscountSale {
  /** The banner's two letters. */
  rot_Bandeira: string;
  /** The numbers of the store, the till and the receipt. */
  Loja: number;
  Pdv: string | number;
  Cupom: string | number;
  /** The day of the purchase, ISO 8601. */
  DataC: string;
  /** In reais, as is the discount. */
  ValorCompra: number;
  ValorDesconto: number;
}

export interface IUserDiscounts {
  discounts: IDiscountLimit[];
  sales: IDiscountSale[];
}
