export * from './find-by-ean-then-sku';
export * from './pos-price';
export * from './product-age';
export * from './read-product';
export * from './scan-product';
export type * from './scan-request';
export * from './tell-miss';
