import { useGoBackWithout, useRenewed, useRouteState } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { XPage } from '@team_tovi/kelpa';
import { type FoundProduct, fetchAgain } from '../contexts/fetch-product';
import { RequestForm } from './form/RequestForm';

interface Opened extends FoundProduct {
  /** The alert or the clearance that led here. */
  asv_id?: string;
  lp_id?: string;
}

/** The product that a scan, the consult or a closed task has brought. */
export function PriceChangeItem() {
  const opened = useRouteState<{ data?: Opened }>()?.data ?? {};
  const Loja = useProfile().store?.Loja;
  const now = useRenewed(opened.product, async (from, subject, before: FoundProduct = opened) => {
    const found = Loja && (await fetchAgain(from, subject, Loja));
    // Tills that are silent go on charging what they did.
    return found?.product && { ...found, dizezuvu: found.dizezuvu ?? before.dizezuvu };
  });
  useGoBackWithout(opened.product);
  if (!opened.product) return <XPage />;
  // What was typed is kept by the codes that the form was opened with.
  const { sku, ean, storeCode } = opened.product;
  return (
    <RequestForm
      product={{ ...opened.product, ...now?.product, sku, ean, storeCode }}
      dizezuvu={now ? now.dizezuvu : opened.dizezuvu}
      originTasksId={{ asv: opened.asv_id, lp: opened.lp_id }}
    />
  );
}
