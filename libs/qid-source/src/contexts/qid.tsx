import {
  askOnce,
  notify,
  readProduct,
  scanProduct,
  type UnsentWorkForm,
  unclearSendings,
  useUnsentWork,
} from '@mobile/feature-kit';
import { sendMovement } from '@mobile/goods-movement';
import { useProfile } from '@mobile/my-profile-source';
import {
  generateHash,
  type IQidItem,
  type IQidPreCollection,
  QidClient,
} from '@mobile/ondra-br-common-components';
import { useScanner } from '@mobile/scanner-module-source';
import { createContext, type ReactNode, useCallback, useContext, useRef } from 'react';
import { keepLastChoice } from '../movement/last-choice';
import { materialOf, mergedItems } from '../movement/moved-items';
import { movementLines } from '../movement/movement-lines';
import { newItem } from '../movement/new-item';

const MOVEMENTS: UnsentWorkForm<IQidPreCollection, IQidItem> = {
  subject: 'goods-movement',
  form: 'movement',
  unsentOf: QidClient.unsentOf,
  storeOf: ({ IV_WERKS }) => IV_WERKS,
  itemsOf: ({ PRODUTOS }) => PRODUTOS,
  withItems: (movement, PRODUTOS) => ({ ...movement, PRODUTOS }),
  keyOf: materialOf,
};

const digest = (movement: IQidPreCollection) => generateHash(JSON.stringify(movement));

const sendings = unclearSendings('goods-movement');
const sentWork = ({ id, IV_WERKS }: IQidPreCollection) => ({ id, storeId: IV_WERKS });

function useQidState() {
  const { store, handleAnalytics } = useProfile();
  const scanner = useScanner();
  const storeId = store?.Loja.id ?? '';
  const unsent = useUnsentWork(MOVEMENTS, storeId);
  const { open: selectPreCollection, setOpen: setSelectPreCollection } = unsent;

  /** The open movement as it was opened or last saved, whatever was read for it since. */
  const asFound = useRef<string>(undefined);
  const open = useCallback(
    (movement: IQidPreCollection) => {
      asFound.current ??= digest(movement);
      setSelectPreCollection(movement);
    },
    [setSelectPreCollection],
  );
  const close = useCallback(() => {
    asFound.current = undefined;
    setSelectPreCollection(null);
  }, [setSelectPreCollection]);

  /** Tells whether the device had room. */
  async function handleSave(movement: IQidPreCollection): Promise<boolean> {
    const saved = { ...movement, PRODUTOS: mergedItems(movement.PRODUTOS) };
    try {
      await keepLastChoice(saved);
      await unsent.save(saved);
      // Its page may be left by now.
      asFound.current &&= digest(movement);
      return true;
    } catch {
      notify('error', 'Não foi possível salvar a movimentação. Tente novamente.');
      return false;
    }
  }

  function takeOut(movement: IQidPreCollection): Promise<void> {
    close();
    return unsent.takeSent(movement, (movements) =>
      movements.filter(({ id }) => id !== movement.id),
    );
  }

  /** Tells whether the ERP has taken the movement, which then is no longer on the device. */
  async function handleCreate(movement: IQidPreCollection): Promise<boolean> {
    const lines = movementLines(movement);
    if (lines.length === 0) {
      notify('error', 'Nenhum produto da movimentação tem quantidade. Edite-a antes de enviar.');
      return false;
    }
    const outcome = await sendings.during(
      sentWork(movement),
      async () => {
        const outcome = await sendMovement(lines);
        // It counts as possibly sent until the list is without it: the app may end in between.
        if (outcome === 'created') await takeOut(movement);
        return outcome;
      },
      (outcome) => outcome,
    );
    if (outcome !== 'created') return false;
    handleAnalytics('QID_MOVEMENT_CREATED');
    return true;
  }

  /** Reads a further product for the open movement; the first one opens its page. */
  function handleScan(goBack: boolean, forceRouteReplace: boolean) {
    if (!store || !selectPreCollection) return;
    scanProduct(scanner, {
      route: goBack ? undefined : '/tools/qid/collection',
      replace: forceRouteReplace,
      async lookup(code): Promise<IQidPreCollection> {
        const product = await askOnce(
          {
            because:
              'The page of the movement renews what is in stock, and the rest stays as it was scanned',
          },
          (from) => readProduct(from, store.Loja, code, scanner.handleError),
        );
        const item = newItem(selectPreCollection.id, product);
        return { ...selectPreCollection, PRODUTOS: [...selectPreCollection.PRODUTOS, item] };
      },
    });
  }

  return {
    storeId,
    preCollection: unsent.list,
    selectPreCollection,
    setSelectPreCollection,
    hasChanged: (movement: IQidPreCollection) => digest(movement) !== asFound.current,
    open,
    close,
    handleSave,
    remove: unsent.remove,
    handleCreate,
    /** Whether the ERP may have it, though nobody knows. */
    isUnclear: (movement: IQidPreCollection) => sendings.has(sentWork(movement)),
    handleScan,
  };
}

const Context = createContext({} as ReturnType<typeof useQidState>);

export const Provider = ({ children }: { children: ReactNode }) => (
  <Context value={useQidState()}>{children}</Context>
);

export const useQid = () => useContext(Context);
