export { default as DefaultProductImage } from './default-product.svg';
