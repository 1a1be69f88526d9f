import { useLocation } from 'react-router-dom';
import { CountForm } from './CountForm';
import { CountFormBones } from './CountFormBones';
import { useOpenedProduct } from './use-opened-product';

/** Counts one product of the invoice, without a word of what the invoice says. */
export function ProductCounting() {
  // A step back may lead from one product to the one before.
  const { key } = useLocation();
  return <Opened key={key} />;
}

function Opened() {
  const product = useOpenedProduct();
  return product ? <CountForm {...product} /> : <CountFormBones />;
}
