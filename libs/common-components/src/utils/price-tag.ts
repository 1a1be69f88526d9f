const PRICE_DIGITS = 6;

/** Takes a scanned shelf tag apart: the product's EAN, then the price in cents. */
export function getProductCodeFromPriceTag(productReceived: string) {
  return {
    priceTag: String(Number(productReceived.slice(-PRICE_DIGITS)) / 100),
    ean: productReceived.slice(0, -PRICE_DIGITS),
  };
}
