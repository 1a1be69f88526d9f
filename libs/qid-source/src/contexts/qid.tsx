import { notify, scanProduct, useStoreDrafts, useWorkingCopy } from '@mobile/feature-kit';
import { sendMovement } from '@mobile/goods-movement';
import { useProfile } from '@mobile/my-profile-source';
import {
  generateHash,
  type IQidPreCollection,
  MaterialClient,
  QidClient,
} from '@mobile/ondra-br-common-components';
import { useScanner } from '@mobile/scanner-module-source';
import { createContext, type ReactNode, useCallback, useContext, useRef } from 'react';
import { keepLastChoice } from '../movement/last-choice';
import { movedItems } from '../movement/moved-items';
import { movementLines } from '../movement/movement-lines';
import { newItem } from '../movement/new-item';

const digest = (movement: IQidPreCollection) => generateHash(JSON.stringify(movement));

function useQidState() {
  const { store, handleAnalytics } = useProfile();
  const scanner = useScanner();
  const storeId = store?.Loja.id ?? '';
  const [preCollection, change] = useStoreDrafts(QidClient.unsentOf, storeId);

  const [selectPreCollection, setSelectPreCollection] = useWorkingCopy<IQidPreCollection>(
    { storeId, subject: 'goods-movement', form: 'movement' },
    (left) => {
      if (left.PRODUTOS.length === 0) return;
      void change(left.IV_WERKS, (unsent) => unsent.put(left)).catch(console.error);
    },
  );
  /** The open movement as the user found it, whatever was read for it since. */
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
    const saved = { ...movement, PRODUTOS: movedItems(movement.PRODUTOS) };
    try {
      await keepLastChoice(saved);
      await change(saved.IV_WERKS, (unsent) => unsent.put(saved));
      return true;
    } catch {
      notify('error', 'Não foi possível salvar a movimentação. Tente novamente.');
      return false;
    }
  }
  const remove = (movement: IQidPreCollection) =>
    change(movement.IV_WERKS, (unsent) => unsent.remove(movement));

  /** Tells whether the ERP has taken the movement, which then is no longer on the device. */
  async function handleCreate(movement: IQidPreCollection): Promise<boolean> {
    const lines = movementLines(movement);
    if (lines.length === 0) {
      notify('error', 'Erro ao enviar a movimentação');
      return false;
    }
    if ((await sendMovement(lines)) !== 'created') return false;
    handleAnalytics('QID_MOVEMENT_CREATED');
    close();
    await remove(movement).catch(() =>
      notify('error', 'A movimentação já foi enviada, mas continua na lista. Exclua o movimento.'),
    );
    return true;
  }

  /** Reads a further product for the open movement; the first one opens its page. */
  function handleScan(goBack: boolean, forceRouteReplace: boolean) {
    if (!store || !selectPreCollection) return;
    const { id, erp, material_consult } = store.Loja;
    scanProduct(scanner, {
      route: goBack ? undefined : '/tools/qid/collection',
      replace: forceRouteReplace,
      async lookup(value, handleError): Promise<IQidPreCollection> {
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
        const item = newItem(selectPreCollection.id, product);
        return { ...selectPreCollection, PRODUTOS: [...selectPreCollection.PRODUTOS, item] };
      },
    });
  }

  return {
    storeId,
    preCollection,
    selectPreCollection,
    setSelectPreCollection,
    hasChanged: (movement: IQidPreCollection) => digest(movement) !== asFound.current,
    open,
    close,
    handleSave,
    remove,
    handleCreate,
    handleScan,
  };
}

const Context = createContext({} as ReturnType<typeof useQidState>);

export const Provider = ({ children }: { children: ReactNode }) => (
  <Context value={useQidState()}>{children}</Context>
);

export const useQid = () => useContext(Context);
