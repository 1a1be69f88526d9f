export * from './find-by-ean-then-sku';
export * from './pos-price';
export * from './tell-miss';
