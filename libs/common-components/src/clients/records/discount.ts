/** A figure that the service leaves empty is null. */
type Figure = number | null;

/** What an employee may spend at a banner, in reais. */
export interface IDiscountLimit {
  /** The banner's two letters. */
  Bandeira: string;
  Limite_Compras?: Figure;
  Limite_Desconto?: Figure;
  SaldoLim?: Figure;
  Perc_Desconto?: Figure;
}

export interface IDiscountSale {
  rot_Bandeira: string;
  Loja: number;
  Pdv: string | number;
  Cupom: string | number;
  DataC: string;
  ValorCompra: number;
  ValorDesconto: number;
}

export interface IUserDiscounts {
  discounts: IDiscountLimit[];
  sales: IDiscountSale[];
}
