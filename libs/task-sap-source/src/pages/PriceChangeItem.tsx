import {
  askBriefly,
  askOnce,
  type From,
  readAt,
  useGoBackWithout,
  useRenewed,
  useRouteState,
} from '@mobile/feature-kit';
import { isStandIn, LOOK_SECONDS, lookUpAgain } from '@mobile/material-consult-source';
import { useProfile } from '@mobile/my-profile-source';
import type { IProduct } from '@mobile/ondra-br-common-components';
import { hasGrownOld } from '@mobile/platform';
import { XPage } from '@team_tovi/kelpa';
import type { FoundProduct } from '../contexts/fetch-product';
import { RequestForm } from './form/RequestForm';

/** What the page before hands over. */
interface Opened extends FoundProduct {
  /** The id of the alert or the clearance that led here. */
  asv_id?: string;
  lp_id?: string;
}

/**
 * Opens the form for a product that comes from a scan, the product consult or a closed task, and keeps its figures new.
 */
export function PriceChangeItem() {
  const opened = useRouteState<{ data?: Opened }>()?.data ?? {};
  const Loja = useProfile().store?.Loja;
  /** Looks the product up again. The last parameter has the tills' price that is known so far. */
  async function lookAgain(from: From, subject: IProduct, { dizezuvu }: FoundProduct = opened) {
    const found = Loja && (await lookUpAgain(from, subject, Loja));
    if (!found) return undefined;
    // If the tills don't answer now, the price that they gave before stays. A price that came from the ERP (a stand-in)
    // is renewed.
    const stays = !dizezuvu || (isStandIn(found.dizezuvu) && !isStandIn(dizezuvu));
    return { product: found.product, dizezuvu: stays ? dizezuvu : found.dizezuvu };
  }
  const known = useRenewed(opened.product, lookAgain) ?? opened;
  useGoBackWithout(opened.product);
  if (!opened.product) return <XPage />;
  // The draft is kept under the codes with which the form was opened, so they must not change.
  const { sku, ean, storeCode } = opened.product;
  const subjectOf = ({ product, dizezuvu }: FoundProduct) => ({
    product: { ...opened.product, ...product, sku, ean, storeCode } as IProduct,
    dizezuvu,
  });
  /** The figures for sending. A phone that has just woken up may still have those of yesterday. */
  async function ofNow() {
    const { product } = known;
    if (!product || !hasGrownOld(readAt(product))) return subjectOf(known);
    const look = askOnce({ because: 'The product is sent at once, and not kept' }, (from) =>
      lookAgain(from, product, known),
    );
    const now = await askBriefly(look, { seconds: LOOK_SECONDS });
    return subjectOf(now ?? known);
  }
  return (
    <RequestForm
      {...subjectOf(known)}
      ofNow={ofNow}
      originTasksId={{ asv: opened.asv_id, lp: opened.lp_id }}
    />
  );
}
