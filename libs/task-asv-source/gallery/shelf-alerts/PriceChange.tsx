import { useGoBack, useRouteState } from '@mobile/feature-kit';
import type { IDizezuvuPrice, IProduct } from '@mobile/ondra-br-common-components';
import { XBody, XHeader, XPage } from '@team_tovi/kelpa';

interface HandedOver {
  data: { product: IProduct; dizezuvu: IDizezuvuPrice; asv_id?: string; lp_id?: string };
}

/** In place of the form for a new price: what it was handed. */
export function PriceChange() {
  const { product, dizezuvu, asv_id, lp_id } = useRouteState<HandedOver>()?.data ?? {};
  return (
    <XPage>
      <XHeader title="Alteração de preço" onBack={useGoBack()} />
      <XBody>
        <output aria-label="Recebido">
          {[product?.sku, dizezuvu?.codigoBarras, asv_id ?? lp_id].join(' ')}
        </output>
      </XBody>
    </XPage>
  );
}
