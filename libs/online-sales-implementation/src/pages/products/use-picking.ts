import { notify } from '@mobile/feature-kit';
import {
  createUserLists,
  type ISalesRecord,
  isSameProduct,
  notifyProcessing,
  pickedAmong,
  toListItems,
  useSales,
} from '@mobile/sales-module';
import { useMemo } from 'react';
import { userListCalls } from '../../api/user-lists';

const lists = createUserLists(userListCalls);

interface PickableProducts {
  visibleProducts: ISalesRecord[];
  /** All products of the user's list that is open. */
  listProducts?: ISalesRecord[];
  update(): unknown;
}

/** The products that the user picks, to put them into a list or to take them out of the open one. */
export function usePicking({ visibleProducts, listProducts, update }: PickableProducts) {
  const sales = useSales();
  const { customProductListArray: allPicked, setCustomProductListArray: setPicked, envs } = sales;
  // Only what is in the open list can be taken out of it. What a search hides stays picked, and the button counts it.
  const picked = useMemo(
    () => (listProducts ? pickedAmong(allPicked, listProducts) : allPicked),
    [allPicked, listProducts],
  );
  const isPicked = ({ info }: ISalesRecord) => picked.some((row) => isSameProduct(row.info, info));
  const count = picked.length;

  async function removeFrom(hash: string) {
    const error = (items: string) =>
      notify('error', `Erro ao excluir ${items}, tente novamente em 10 segundos !`);
    const items = count > 1 ? 'itens' : 'item';
    // A page that was opened by its bare address doesn't know its list.
    if (!hash) return error(items);
    notifyProcessing();
    const listMaterial = toListItems(picked);
    const success = await lists.removeProducts({ envs, listHashes: [hash], listMaterial });
    if (!success) return error(items);
    // What was picked meanwhile stays.
    setPicked((before) => before.filter((row) => !picked.includes(row)));
    update();
    notify('success', count > 1 ? 'Itens excluidos com sucesso !' : 'Item excluido com sucesso !');
  }

  return {
    picked,
    isPicked,
    hasPickedAll: count > 0 && visibleProducts.length > 0 && visibleProducts.every(isPicked),
    /** Offered while nothing is picked. */
    pickAllVisible: () => setPicked(visibleProducts),
    removeFrom,
  };
}
