import { notify, scanProduct, useWorkingCopy, withOverlay } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import {
  type IOrderItem,
  type IOrderPreCollection,
  MaterialClient,
  OrderStoreClient,
} from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import { useScanner } from '@mobile/scanner-module-source';
import { createContext, type ReactNode, useCallback, useContext, useEffect, useState } from 'react';
import { keyOf } from '../order/items';
import { readItem } from '../order/read-item';
import { ROUTES } from '../order/routes';
import { sendOrder } from '../order/send-order';

/** What the product page gets. */
export interface OpenedItem {
  item: IOrderItem;
  preCollection: IOrderPreCollection;
  /** The product begins a pre-collection. */
  isNew: boolean;
}

interface Listed {
  storeId: string;
  list: IOrderPreCollection[];
}

function useOrderState() {
  const { store, userAD = '', userName, handleAnalytics } = useProfile();
  const scanner = useScanner();
  const storeId = store?.Loja.id ?? '';
  const [listed, setListed] = useState<Listed>();
  /** Shows what became of a change to the unsent orders of the store that it was made in. */
  const show = useCallback(async (storeId: string, change: Promise<IOrderPreCollection[]>) => {
    const list = await change;
    setListed({ storeId, list });
  }, []);
  useEffect(() => {
    if (storeId) void show(storeId, OrderStoreClient.unsentOf(storeId).load());
  }, [storeId, show]);

  /** Raises when the device has no room. */
  const save = useCallback(
    (order: IOrderPreCollection) =>
      show(
        order.store,
        OrderStoreClient.unsentOf(order.store).put({
          ...order,
          created_at: order.created_at ?? clock.now().toISOString(),
        }),
      ),
    [show],
  );
  const remove = (order: IOrderPreCollection) =>
    show(order.store, OrderStoreClient.unsentOf(order.store).remove(order));

  const [selectPreCollection, setSelectPreCollection] = useWorkingCopy<IOrderPreCollection>(
    { storeId, subject: 'store-order', form: 'pre-collection' },
    (left) => void save(left).catch(console.error),
  );

  /** Reads a product, for the open pre-collection or for a new one. */
  function handleScan(toPreOrder = false) {
    if (!store) return notify('error', 'Não há loja selecionada');
    const { id, erp, material_consult } = store.Loja;
    scanProduct(scanner, {
      route: '/tools/order-store/item',
      async lookup(value, handleError): Promise<OpenedItem> {
        const product = await MaterialClient.fetch({
          store: id,
          value,
          erp,
          material_consult,
          params: { handleError },
        });
        if (!product) {
          return scanner.handleError({
            title: 'Ocorreu um erro',
            description: 'Houve um erro ao consultar o produto. Tente novamente.',
          });
        }
        const item = await readItem(product, id, userAD, scanner.handleError);
        const open = toPreOrder ? selectPreCollection : undefined;
        const preCollection = open ?? {
          id: await OrderStoreClient.unsentOf(id).newId(),
          created_by_ad: userAD,
          created_by_name: userName,
          store: id,
          items: [],
        };
        return {
          item: { ...item, preCollectionId: preCollection.id },
          preCollection,
          isNew: !open,
        };
      },
    });
  }

  const handleCreate = (order: IOrderPreCollection) =>
    withOverlay('Criando...', () =>
      sendOrder(order.items, async ({ via, items }) => {
        handleAnalytics(ROUTES[via].event);
        const sent = new Set(items.map(keyOf));
        await show(
          order.store,
          OrderStoreClient.unsentOf(order.store).change((orders) =>
            orders.flatMap((other) => {
              if (other.id !== order.id) return [other];
              const left = other.items.filter((item) => !sent.has(keyOf(item)));
              return left.length > 0 ? [{ ...other, items: left }] : [];
            }),
          ),
        );
      }),
    );

  return {
    store,
    preCollection: listed?.storeId === storeId ? listed.list : undefined,
    save,
    remove,
    selectPreCollection,
    setSelectPreCollection,
    handleScan,
    handleCreate,
  };
}

const OrderContext = createContext({} as ReturnType<typeof useOrderState>);

export const Provider = ({ children }: { children: ReactNode }) => (
  <OrderContext value={useOrderState()}>{children}</OrderContext>
);

export const useOrder = () => useContext(OrderContext);
