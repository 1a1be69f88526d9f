import {
  fetchOnce,
  fetchProduct,
  notify,
  possiblySentWork,
  type SendOutcome,
  scanProduct,
  type UnsentWorkForm,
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
import { createItem } from '../movement/create-item';
import { mergeItems, productKey } from '../movement/moved-items';
import { saveMovementDefaults } from '../movement/movement-defaults';
import { createMovementLines } from '../movement/movement-lines';

const MOVEMENT_FORM: UnsentWorkForm<IQidPreCollection, IQidItem> = {
  // Under these two names the device keeps the movement that is open. With other names it would be lost.
  subject: 'goods-movement',
  form: 'movement',
  unsentOf: QidClient.unsentOf,
  itemsOf: ({ PRODUTOS }) => PRODUTOS,
  withItems: (movement, PRODUTOS) => ({ ...movement, PRODUTOS }),
  keyOf: productKey,
};

const digest = (movement: IQidPreCollection) => generateHash(JSON.stringify(movement));

/** The movements that were sent without a clear answer, for as long as they lie on the device. */
const pendingWrites = possiblySentWork('goods-movement', { isLasting: true });
/** `sendMovement` gives the outcome itself, and has told the user. */
const outcomeOf = (answer: SendOutcome) => answer;
const writeId = ({ id, IV_WERKS }: IQidPreCollection) => ({ id, storeId: IV_WERKS });

function useQidState() {
  const { store, handleAnalytics } = useProfile();
  const scanner = useScanner();
  const storeId = store?.Loja.id ?? '';
  const unsent = useUnsentWork(MOVEMENT_FORM, storeId);
  const { open: selectPreCollection, setOpen: setSelectPreCollection } = unsent;

  /** The digest of the open movement as it was opened or last saved, to tell whether the user has changed it since. */
  const savedDigest = useRef<string>(undefined);
  const open = useCallback(
    (movement: IQidPreCollection) => {
      // Each scan opens the movement again, with one more product: that is a change since the first opening. Another
      // movement is opened from the list's page, which has closed this one.
      savedDigest.current ??= digest(movement);
      setSelectPreCollection(movement);
    },
    [setSelectPreCollection],
  );
  const close = useCallback(() => {
    savedDigest.current = undefined;
    setSelectPreCollection(null);
  }, [setSelectPreCollection]);

  /** Gives whether the device had room. */
  async function handleSave(movement: IQidPreCollection): Promise<boolean> {
    const saved = { ...movement, PRODUTOS: mergeItems(movement.PRODUTOS) };
    try {
      await saveMovementDefaults(saved);
      await unsent.save(saved);
      // Of the movement as the page still shows it, where a product may have several rows. If the user has left the
      // page meanwhile, no movement is open: there is nothing to compare with.
      savedDigest.current &&= digest(movement);
      return true;
    } catch {
      notify('error', 'Não foi possível salvar a movimentação. Tente novamente.');
      return false;
    }
  }

  /** Removes a movement that the ERP has taken from the device. */
  function removeSent(movement: IQidPreCollection): Promise<void> {
    close();
    // Of other work a part may stay in the list, but the ERP takes a movement as a whole.
    return unsent.removeSent(movement, (movements) =>
      movements.filter(({ id }) => id !== movement.id),
    );
  }

  /** Deletes a movement that the user no longer wants. */
  async function remove(movement: IQidPreCollection): Promise<void> {
    await unsent.remove(movement);
    await pendingWrites.remove(writeId(movement));
  }

  /** Gives whether the ERP has taken the movement, which then leaves the device. */
  async function handleCreate(movement: IQidPreCollection): Promise<boolean> {
    const lines = createMovementLines(movement);
    if (lines.length === 0) {
      notify('error', 'Nenhum produto da movimentação tem quantidade. Edite-a antes de enviar.');
      return false;
    }
    const outcome = await pendingWrites.track(
      writeId(movement),
      async () => {
        const outcome = await sendMovement(lines);
        // The movement is removed inside of `track`: if the app ends before, it still counts as possibly sent.
        if (outcome === 'created') await removeSent(movement);
        return outcome;
      },
      outcomeOf,
    );
    if (outcome !== 'created') return false;
    handleAnalytics('QID_MOVEMENT_CREATED');
    return true;
  }

  /**
   * Scans a product for the open movement.
   *
   * @param options `goBack`: the movement's page is open already, and the scanner returns to it; else it opens that
   * page. `forceRouteReplace`: the new page takes the place of the present one in the history.
   */
  function handleScan({
    goBack,
    forceRouteReplace,
  }: Record<'goBack' | 'forceRouteReplace', boolean>) {
    if (!store || !selectPreCollection) return;
    scanProduct(scanner, {
      route: goBack ? undefined : '/tools/qid/collection',
      replace: forceRouteReplace,
      async lookup(code): Promise<IQidPreCollection> {
        const product = await fetchOnce(
          { because: 'A movement keeps its products as they were scanned' },
          (readFrom) => fetchProduct(readFrom, store.Loja, code, scanner.handleError),
        );
        const item = createItem(selectPreCollection.id, product);
        // The scanner hands it to the movement's page, which opens it.
        return { ...selectPreCollection, PRODUTOS: [...selectPreCollection.PRODUTOS, item] };
      },
    });
  }

  return {
    storeId,
    /** Those that wait on this device. */
    preCollection: unsent.list,
    /** The one that is being edited. */
    selectPreCollection,
    /** Sets the open movement. `hasChanged` still compares with it as it was opened or last saved. */
    setSelectPreCollection,
    hasChanged: (movement: IQidPreCollection) => digest(movement) !== savedDigest.current,
    open,
    close,
    handleSave,
    remove,
    handleCreate,
    /** Whether it was sent without a clear answer. */
    isPossiblySent: (movement: IQidPreCollection) => pendingWrites.has(writeId(movement)),
    handleScan,
  };
}

const Context = createContext({} as ReturnType<typeof useQidState>);

export const Provider = ({ children }: { children: ReactNode }) => (
  <Context value={useQidState()}>{children}</Context>
);

export const useQid = () => useContext(Context);
