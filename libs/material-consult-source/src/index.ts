export {
  fetchProduct,
  type IProductFound,
  type IProductLookup,
} from './lookup/fetch-product';
