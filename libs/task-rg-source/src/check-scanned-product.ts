import { fetchOnce, lookupFailureText, notify } from '@mobile/feature-kit';
import {
  type IProductCode,
  type IStore,
  type ITask,
  MaterialClient,
} from '@mobile/ondra-br-common-components';
import { isSameCode } from '@mobile/platform';

/** Whether a code stands for the task's product, in whatever package. If not, the user is told. */
export async function checkScannedProduct(
  task: ITask,
  code: IProductCode,
  { id, erp, material_consult }: Partial<IStore> = {},
): Promise<boolean> {
  // Only another package's code needs a look-up.
  if (isSameCode(code.value, task[code.type])) return true;
  const { status, data: product } = await fetchOnce(
    { because: 'The answer only tells whether this is the right product' },
    (readFrom) =>
      readFrom(MaterialClient).getProduct({
        store: id,
        [code.type]: code.value,
        erp,
        material_consult,
      }),
  );
  if (product && isSameCode(product.sku, task.sku)) return true;
  if (product) notify('error', 'O produto escaneado diverge do produto do alerta!');
  else notify('error', status < 400 ? 'Produto não encontrado.' : lookupFailureText(status));
  return false;
}
