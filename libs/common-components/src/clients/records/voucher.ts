/** The coins of one face value that a customer exchanges for a voucher. */
export interface ICoin {
  /** The position in the list of coins, from 1. */
  order: number;
  valueInCents: number;
  /** The face value in the unit of `quality`. */
  valueInQuality: number;
  quality: 'centavos' | 'real';
  /** How many were counted. */
  units: number;
  /** What they are worth together, in reais. */
  calculatedValue: number;
}

export interface IVoucherType {
  id: string | number;
  /** Its name. */
  type: string;
  /** The percentage of the coins' value that the voucher is worth. */
  tax: number;
}

/** A voucher that a customer got for coins. */
export interface IVoucher {
  id: string | number;
  number: string | number;
  /** The employee who issued it. */
  owner_name: string;
  /** The customer's. */
  cpf: string;
  /** 0 while it can be used, then 1. */
  status: number;
  created_at: string;
  /** In reais. */
  value: string | number;
  type_id: string | number;
  coins: ICoin[];
}

export interface INewVoucher {
  /** Digits only. */
  cpf: string;
  ownerId: string;
  ownerName: string;
  coins: ICoin[];
  store: string;
  voucherType: string | number;
  /** In reais, with two decimals and a point. */
  totalVoucherValue: string;
}
