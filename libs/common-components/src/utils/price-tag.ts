const PRICE_DIGITS = 6;

/**
 * Reads the code of a shelf tag, which holds the product's EAN and then its price in cents. `priceTag` is the price in
 * reais.
 */
export function getProductCodeFromPriceTag(productReceived: string) {
  return {
    priceTag: String(Number(productReceived.slice(-PRICE_DIGITS)) / 100),
    ean: productReceived.slice(0, -PRICE_DIGITS),
  };
}
