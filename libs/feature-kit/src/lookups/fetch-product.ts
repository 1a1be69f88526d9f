import {
  type IProduct,
  type IProductCode,
  type IStore,
  MaterialClient,
} from '@mobile/ondra-br-common-components';
import type { ReadFrom } from '../fetch-once';
import type { Scanner } from './scan-request';

/** Without a product `handleError` ends the scan with the reason. */
export async function fetchProduct(
  readFrom: ReadFrom,
  { id, erp, material_consult }: IStore,
  value: IProductCode,
  handleError: Scanner['handleError'],
): Promise<IProduct> {
  const product = await readFrom(MaterialClient).fetch({
    store: id,
    value,
    erp,
    material_consult,
    params: { handleError },
  });
  // Only for the compiler: without a product, `fetch` has ended the scan already.
  return (
    product ??
    handleError({
      title: 'Ocorreu um erro',
      description: 'Houve um erro ao consultar o produto. Tente novamente.',
    })
  );
}
