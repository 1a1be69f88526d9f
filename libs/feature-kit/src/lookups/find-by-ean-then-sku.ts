import {
  type IProduct,
  type IProductRequest,
  MaterialClient,
} from '@mobile/ondra-br-common-components';
import { NO_ANSWER } from '@mobile/platform';
import type { From } from '../ask';

interface Codes {
  ean?: string | number;
  sku?: string | number;
}

interface Lookup {
  product?: IProduct;
  /** Says why there is no product. Absent when the lookup broke down. */
  status?: number;
}

interface Options {
  /** Whose status counts when nothing was found: that of the last call, or only that of the call by SKU. */
  words?: 'last' | 'sku';
  /** Is asked for in the call by bar code alone. */
  byEan?: Partial<IProductRequest>;
}

const NO_CALL = 400;

/**
 * Looks a product up by its bar code, and by its SKU when that finds nothing. The SKU doesn't tell which package was
 * sold.
 */
export async function findByEanThenSku(
  from: From,
  codes: Codes,
  request: IProductRequest,
  { words = 'last', byEan }: Options = {},
): Promise<Lookup> {
  let told = NO_CALL;
  try {
    for (const type of ['ean', 'sku'] as const) {
      if (!codes[type]) continue;
      const { status, data } = await from(MaterialClient).getProduct({
        ...request,
        ...(type === 'ean' && byEan),
        [type]: codes[type],
      });
      if (status < 400 && data) return { product: data, status };
      // The call by SKU would wait as long for the same silence.
      if (status === NO_ANSWER) return { status };
      if (type === 'sku' || words === 'last') told = status;
    }
    return { status: told };
  } catch (error) {
    console.error('Product lookup broke down: ', error);
    return {};
  }
}
