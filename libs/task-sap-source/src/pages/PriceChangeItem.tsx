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

interface Opened extends FoundProduct {
  /** The alert or the clearance that led here. */
  asv_id?: string;
  lp_id?: string;
}

/** The product that a scan, the consult or a closed task has brought. */
export function PriceChangeItem() {
  const opened = useRouteState<{ data?: Opened }>()?.data ?? {};
  const Loja = useProfile().store?.Loja;
  async function lookAgain(from: From, subject: IProduct, { dizezuvu }: FoundProduct = opened) {
    const found = Loja && (await lookUpAgain(from, subject, Loja));
    if (!found) return undefined;
    // Tills that aren't asked now, or are silent, go on charging what they told. What they never told is the ERP's price,
    // which may be another now.
    const stays = !dizezuvu || (isStandIn(found.dizezuvu) && !isStandIn(dizezuvu));
    return { product: found.product, dizezuvu: stays ? dizezuvu : found.dizezuvu };
  }
  const known = useRenewed(opened.product, lookAgain) ?? opened;
  useGoBackWithout(opened.product);
  if (!opened.product) return <XPage />;
  // What was typed is kept by the codes that the form was opened with.
  const { sku, ean, storeCode } = opened.product;
  const subjectOf = ({ product, dizezuvu }: FoundProduct) => ({
    product: { ...opened.product, ...product, sku, ean, storeCode } as IProduct,
    dizezuvu,
  });
  /** A phone that has just woken may not have asked anew yet. */
  async function ofNow() {
    const { product } = known;
    if (!product || !hasGrownOld(readAt(product))) return subjectOf(known);
    const look = askOnce({ because: 'It is sent at once' }, (from) =>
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
