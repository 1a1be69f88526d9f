import { useGoBackWithout, useRouteState } from '@mobile/feature-kit';
import type { IDizezuvuPrice, IProduct } from '@mobile/ondra-br-common-components';
import { XPage } from '@team_tovi/kelpa';
import { RequestForm } from './form/RequestForm';

interface Opened {
  product?: IProduct;
  dizezuvu?: IDizezuvuPrice;
  /** The alert or the clearance that led here. */
  asv_id?: string;
  lp_id?: string;
}

/** The product that a scan, the consult or a closed task has brought. */
export function PriceChangeItem() {
  const { product, dizezuvu, asv_id, lp_id } = useRouteState<{ data?: Opened }>()?.data ?? {};
  useGoBackWithout(product);
  if (!product) return <XPage />;
  return (
    <RequestForm product={product} dizezuvu={dizezuvu} originTasksId={{ asv: asv_id, lp: lp_id }} />
  );
}
