/** The price lists that a price-change audit names. */
export enum ELCMPriceType {
  NONE = 0,
  NORMAL = 1,
  /** "A partir de": the price from a certain quantity on. */
  APD = 2,
  CLUB = 3,
  VORN35 = 4,
}
