import type { ReadFrom } from '@mobile/feature-kit';
import {
  type HandleFetchError,
  type IProduct,
  type IProductCode,
  type IStore,
  MaterialClient,
} from '@mobile/ondra-br-common-components';

/**
 * The product as the store has it now; undefined if it has none, or after a failure.
 * @param handleError gets a failure, which the user doesn't hear of then
 */
export const findProduct = (
  readFrom: ReadFrom,
  { id, erp, material_consult }: Partial<IStore>,
  code: IProductCode,
  handleError?: HandleFetchError,
): Promise<IProduct | undefined> =>
  readFrom(MaterialClient).fetch({
    store: id,
    value: code,
    erp,
    material_consult,
    params: { handleError },
  });
