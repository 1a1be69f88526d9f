import {
  type IProduct,
  type IProductRequest,
  MaterialClient,
} from '@mobile/ondra-br-common-components';
import type { ReadFrom } from '../fetch-once';

interface Codes {
  ean?: string | number;
  sku?: string | number;
}

interface Lookup {
  product?: IProduct;
  /** The service's answer; without a product it says why. Absent when the lookup broke down. */
  status?: number;
}

interface Options {
  /** Which call gives the status when nothing was found: the last one, or for some kinds of tasks only that by SKU. */
  reasonFrom?: 'last' | 'sku';
  /** Added to the request by bar code, but not to that by SKU. */
  byEan?: Partial<IProductRequest>;
}

/** The status when no call gave one that counts. */
const NO_REASON = 400;

/** The bar code comes first, since the SKU doesn't tell which package was sold. */
export async function findByEanThenSku(
  readFrom: ReadFrom,
  codes: Codes,
  request: IProductRequest,
  { reasonFrom = 'last', byEan }: Options = {},
): Promise<Lookup> {
  let reason = NO_REASON;
  try {
    for (const type of ['ean', 'sku'] as const) {
      if (!codes[type]) continue;
      const { status, data } = await readFrom(MaterialClient).getProduct({
        ...request,
        ...(type === 'ean' && byEan),
        [type]: codes[type],
      });
      if (status < 400 && data) return { product: data, status };
      if (type === 'sku' || reasonFrom === 'last') reason = status;
    }
    return { status: reason };
  } catch (error) {
    console.error('Product lookup broke down: ', error);
    return {};
  }
}
