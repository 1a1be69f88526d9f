// How products are scanned and looked up, and what the tills charge for them.

export * from './fetch-product';
export * from './fetched-at';
export * from './find-by-ean-then-sku';
export * from './notify-lookup-failure';
export * from './pos-price';
export * from './scan-product';
export type * from './scan-request';
