import { useLocation } from 'react-router-dom';
import { CountForm } from './CountForm';
import { CountFormSkeleton } from './CountFormSkeleton';
import { useOpenedProduct } from './use-opened-product';

/** Counts one product, without showing how many were invoiced. */
export function ProductCounting() {
  // A step back can lead to the product before: the key gives it a form of its own.
  const { key } = useLocation();
  return <Opened key={key} />;
}

function Opened() {
  const product = useOpenedProduct();
  return product ? <CountForm {...product} /> : <CountFormSkeleton />;
}
