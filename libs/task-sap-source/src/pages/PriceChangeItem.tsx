import { useGoBackIfMissing, useRouteState } from '@mobile/feature-kit';
import { type IProductFound, useTillPrice } from '@mobile/material-consult-source';
import { XPage } from '@team_tovi/kelpa';
import { RequestForm } from './form/RequestForm';

interface RouteData extends Partial<IProductFound> {
  /** The id of the alert or clearance that led here. */
  asv_id?: string;
  lp_id?: string;
}

/** Opens the form for a product from a scan, the product consult or a closed task. */
export function PriceChangeItem() {
  const opened = useRouteState<{ data?: RouteData }>()?.data ?? {};
  const { product, asv_id, lp_id } = opened;
  // The tills may answer after the product was found.
  const { dizezuvu } = useTillPrice(opened);
  useGoBackIfMissing(product);
  if (!product) return <XPage />;
  return (
    <RequestForm product={product} dizezuvu={dizezuvu} originTasksId={{ asv: asv_id, lp: lp_id }} />
  );
}
