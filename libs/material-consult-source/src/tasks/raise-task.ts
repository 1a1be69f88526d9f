import { posPrice } from '@mobile/feature-kit';
import {
  type IDizezuvuPrice,
  type IHttpResult,
  InjectorClient,
  type IProduct,
  type IStore,
} from '@mobile/ondra-br-common-components';
import dayjs from 'dayjs';
import { productOfNow } from '../lookup/product-of-now';

export type RaisableKind = 'ae' | 'rg' | 'ee' | 'av';

export interface TaskOrder {
  product: IProduct;
  dizezuvu?: IDizezuvuPrice;
  validity?: Date;
  store?: IStore;
  /** The code of the page that it comes from. */
  origin: string;
  /** A label may announce an offer that the tills have switched off. */
  withAnyOffer?: boolean;
}

/** These print their labels in other ways. */
const FORMATS_WITHOUT_LABELS = [7, 9, 11];

/** Raises a task for the product. Gives nothing where there can't be one. */
export async function raiseTask(
  kind: RaisableKind,
  { product, dizezuvu, validity, store, origin, withAnyOffer }: TaskOrder,
): Promise<IHttpResult | undefined> {
  switch (kind) {
    case 'ee': {
      if (FORMATS_WITHOUT_LABELS.includes(store?.format_id ?? 0)) return undefined;
      const now = await productOfNow({ product, dizezuvu }, store);
      if (!now?.product) return undefined;
      const priceDizezuvu = posPrice(now.dizezuvu, { activeOnly: !withAnyOffer }).toFixed(2);
      return InjectorClient.create({ ...now.product, priceDizezuvu }, kind, { origin });
    }
    case 'av': {
      if (!validity) return undefined;
      const validityDate = `${dayjs(validity).format('YYYY-MM-DD')}T12:00:00`;
      return InjectorClient.create(product, kind, { origin, validityDate });
    }
    default:
      return InjectorClient.create(product, kind, { origin });
  }
}
