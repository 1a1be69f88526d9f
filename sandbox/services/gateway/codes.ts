import { type Product, productWithEan, productWithSku } from '../../group/products';

/** A SKU as the ERP writes it. */
export const erpSku = ({ sku }: Product) => String(sku).padStart(18, '0');

/** Finds a product by the bar code or the SKU, whichever was sent. */
export const productOf = (ean?: string, sku?: string): Product | undefined =>
  ean ? productWithEan(ean) : sku ? productWithSku(sku) : undefined;
