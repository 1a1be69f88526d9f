import { useGoBackWithout, useRouteState } from '@mobile/feature-kit';
import { useFoundNow } from '@mobile/material-consult-source';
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
  const opened = useRouteState<{ data?: Opened }>()?.data ?? {};
  const now = useFoundNow(opened);
  useGoBackWithout(opened.product);
  if (!opened.product) return <XPage />;
  // What was typed is kept by the codes that the form was opened with.
  const { sku, ean, storeCode } = opened.product;
  return (
    <RequestForm
      product={{ ...opened.product, ...now?.product, sku, ean, storeCode }}
      dizezuvu={opened.dizezuvu && now?.dizezuvu}
      originTasksId={{ asv: opened.asv_id, lp: opened.lp_id }}
    />
  );
}
