import { findProductByEan, findProductBySku, type Product } from '../../group/products';

export const formatErpSku = ({ sku }: Product) => String(sku).padStart(18, '0');

export const findProductByCode = (ean?: string, sku?: string): Product | undefined =>
  ean ? findProductByEan(ean) : sku ? findProductBySku(sku) : undefined;
