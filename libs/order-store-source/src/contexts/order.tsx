import {
  fetchOnce,
  notify,
  possiblySentWork,
  scanProduct,
  type UnsentWorkForm,
  useUnsentWork,
  withOverlay,
} from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import {
  type IOrderItem,
  type IOrderPreCollection,
  OrderStoreClient,
} from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import { useScanner } from '@mobile/scanner-module-source';
import { createContext, type ReactNode, useContext } from 'react';
import { fetchItem } from '../order/fetch-item';
import { keyOf, withoutItems } from '../order/items';
import { getSendOutcome, sendOrder } from '../order/send-order';
import { SUPPLY_ROUTES } from '../order/supply-routes';

/** What the product page is opened with. */
export interface OpenedItem {
  item: IOrderItem;
  preCollection: IOrderPreCollection;
  /** It is the first product of a new pre-collection. */
  isNew: boolean;
}

const ORDER_FORM: UnsentWorkForm<IOrderPreCollection, IOrderItem> = {
  // Names of the draft on the device.
  subject: 'store-order',
  form: 'pre-collection',
  unsentOf: OrderStoreClient.unsentOf,
  itemsOf: ({ items }) => items,
  withItems: (order, items) => ({ ...order, items }),
  keyOf,
  // An order is kept for some days, from when it first goes into the list.
  toListed: (order) => ({ ...order, created_at: order.created_at ?? clock.now().toISOString() }),
};

/** Sent without a clear answer. */
const pendingWrites = possiblySentWork('store-order');

function useOrderState() {
  const { store, userAD = '', userName, handleAnalytics } = useProfile();
  const scanner = useScanner();
  const storeId = store?.Loja.id ?? '';
  const { list, save, remove, removeSent, open, setOpen } = useUnsentWork(ORDER_FORM, storeId);

  /** Reads a product: with `toPreOrder` for the open pre-collection, else for a new one. */
  function handleScan({ toPreOrder = false } = {}) {
    if (!store) return notify('error', 'Não há loja selecionada');
    const { Loja } = store;
    scanProduct(scanner, {
      route: '/tools/order-store/item',
      async lookup(code): Promise<OpenedItem> {
        const item = await fetchOnce(
          { because: 'An order keeps the figures with which its products were scanned' },
          (readFrom) => fetchItem(readFrom, Loja, code, userAD, scanner.handleError),
        );
        const existing = toPreOrder ? open : undefined;
        const preCollection = existing ?? {
          id: await OrderStoreClient.unsentOf(Loja.id).newId(),
          created_by_ad: userAD,
          created_by_name: userName,
          store: Loja.id,
          items: [],
        };
        return {
          item: { ...item, preCollectionId: preCollection.id },
          preCollection,
          isNew: !existing,
        };
      },
    });
  }

  /** Sends a part for each supply route, and gives their results. What the ERP has taken leaves the device at once. */
  const handleCreate = (order: IOrderPreCollection) =>
    withOverlay('Criando...', () =>
      pendingWrites.track(
        { storeId: order.store, id: order.id },
        () =>
          sendOrder(order.items, async ({ route, items }) => {
            handleAnalytics(SUPPLY_ROUTES[route].event);
            await removeSent(order, (orders) => withoutItems(orders, order.id, items));
          }),
        getSendOutcome,
      ),
    );

  return {
    storeId,
    /** Those that wait on this device. */
    preCollection: list,
    save,
    remove,
    /** The one that is being edited. */
    selectPreCollection: open,
    setSelectPreCollection: setOpen,
    handleScan,
    handleCreate,
    /** Whether it was sent without a clear answer. */
    isPossiblySent: ({ store, id }: IOrderPreCollection) =>
      pendingWrites.has({ storeId: store, id }),
  };
}

const OrderContext = createContext({} as ReturnType<typeof useOrderState>);

export const Provider = ({ children }: { children: ReactNode }) => (
  <OrderContext value={useOrderState()}>{children}</OrderContext>
);

export const useOrder = () => useContext(OrderContext);
