import { fetchOnce, notify } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import type { IProduct, IProductCode } from '@mobile/ondra-br-common-components';
import { findProduct } from './find-product';
import { keyOf } from './product-drafts';

interface List {
  load(): Promise<IProduct[]>;
  add(product: IProduct): Promise<void>;
}

const SHORT_NOTICE = { duration: 5 }; // seconds
const STORAGE_FULL =
  'Não foi possível guardar o item neste aparelho. Libere espaço e tente novamente.';

/** Looks a code up and puts its product on the list. Tells the user how it went, and gives the product if it is new. */
export function useAddProduct({ load, add }: List) {
  const { store } = useProfile();

  async function notifyIfListed(isSame: (product: IProduct) => boolean): Promise<boolean> {
    const isListed = (await load()).some(isSame);
    if (isListed) notify('warning', 'O produto já se encontra na lista.', SHORT_NOTICE);
    return isListed;
  }

  return async (code: IProductCode): Promise<IProduct | undefined> => {
    if (await notifyIfListed((listed) => String(listed[code.type]) === String(code.value))) {
      return undefined;
    }
    const product = await fetchOnce({ because: 'The list refreshes its products' }, (readFrom) =>
      findProduct(readFrom, store?.Loja ?? {}, code),
    );
    // `findProduct` has told the user if there is none. One code can be typed in several ways.
    if (!product || (await notifyIfListed((listed) => keyOf(listed) === keyOf(product)))) {
      return undefined;
    }
    try {
      await add(product);
    } catch {
      return void notify('error', STORAGE_FULL, SHORT_NOTICE);
    }
    notify('success', 'Item adicionado com sucesso', SHORT_NOTICE);
    return product;
  };
}
