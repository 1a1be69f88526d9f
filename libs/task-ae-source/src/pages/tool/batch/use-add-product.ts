import { notify } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import {
  type IProduct,
  type IProductCode,
  MaterialClient,
} from '@mobile/ondra-br-common-components';

interface List {
  load(): Promise<IProduct[]>;
  add(product: IProduct): Promise<void>;
}

const SHORT = { duration: 5 };
const NO_ROOM = 'Não foi possível guardar o item neste aparelho. Libere espaço e tente novamente.';

/** Looks a code up and puts its product on the list. Tells the user how it went, and gives the product if it is new. */
export function useAddProduct({ load, add }: List) {
  const { store } = useProfile();

  return async (code: IProductCode): Promise<IProduct | undefined> => {
    const isListed = (await load()).some(
      (product) => String(product[code.type]) === String(code.value),
    );
    if (isListed) return void notify('warning', 'O produto já se encontra na lista.', SHORT);
    const { id, erp, material_consult } = store?.Loja ?? {};
    const product = await MaterialClient.fetch({ store: id, value: code, erp, material_consult });
    if (!product) return undefined;
    try {
      await add(product);
    } catch {
      return void notify('error', NO_ROOM, SHORT);
    }
    notify('success', 'Item adicionado com sucesso', SHORT);
    return product;
  };
}
