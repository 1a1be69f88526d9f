import { askOnce, notify, readProduct, scanProduct, withOverlay, write } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import {
  type IBrigadeEntry,
  type IProduct,
  ValidityBrigadeClient,
} from '@mobile/ondra-br-common-components';
import { useScanner } from '@mobile/scanner-module-source';
import { useState } from 'react';
import {
  findOrUpdateBrigade,
  type IBrigadeProduct,
  READING_FAILED,
  readBrigade,
} from '../entries/find-or-update-brigade';
import { deviceDay } from '../entries/look-up';
import { PLACES, type Place } from '../entries/places';
import { writeEntry } from '../entries/write-entry';

export type SelectedProduct = IBrigadeProduct & Pick<IProduct, 'imageUrl' | 'weightVariable'>;

/** What is about to be added. It stays for the next product that is scanned from the same screen. */
interface Count {
  validity?: Date;
  quantity: number;
}

const ITEM = '/tools/validity-brigade/brigade-item';
const NOTHING: Count = { quantity: 0 };

/** One product after the other, in one place of the store. */
export function useBrigadeState() {
  const { store, userAD, handleAnalytics } = useProfile();
  const scanner = useScanner();
  const [selectedProduct, setSelectedProduct] = useState<SelectedProduct>();
  const [count, setCount] = useState(NOTHING);

  /** @param samePage the product screen itself asks */
  function handleScan(local: Place, samePage = false): void {
    if (!store || !userAD) {
      notify('error', store ? 'Usuário não encontrado' : 'Não há loja selecionada');
      return;
    }
    const { Loja } = store;
    if (!samePage) setCount(NOTHING);
    scanProduct(scanner, {
      route: samePage ? undefined : ITEM,
      lookup: (code) =>
        askOnce({ because: 'Only its picture and unit are kept' }, (from) =>
          readProduct(from, Loja, code, scanner.handleError),
        ),
      async toData(product, { type, value }) {
        const code = { type, value: String(value) };
        const found = await readBrigade({ ...code, local, store: Loja.id, userAD });
        if (!found) {
          return scanner.handleError({ title: 'Ocorreu um erro', description: READING_FAILED });
        }
        const { imageUrl, weightVariable } = product;
        setSelectedProduct({ ...found, imageUrl, weightVariable });
      },
    });
  }

  /** @param dtValidity "YYYYMMDD" */
  async function handleInclude(quantity: number, dtValidity: string): Promise<void> {
    if (!selectedProduct || !userAD) return;
    const { sku, ean, local, store, longName, grupoMerca } = selectedProduct;
    const message = await withOverlay('Inserindo...', () =>
      writeEntry({
        I_DESCMERCA: longName,
        I_EAN11: ean,
        I_GRUPO_MERCA: grupoMerca,
        I_LOJA: store,
        I_REMOVIDO: '',
        I_USUARIO: userAD,
        I_QUANTIDADE: String(quantity),
        I_LOCAL: PLACES[local].code,
        I_ORIGEM: 'A',
        I_DATA: deviceDay(),
        I_VALIDADE: dtValidity,
        I_MATERIAL: sku,
      }),
    );
    if (message === undefined) return notify('error', 'Erro ao armazenar os dados');
    notify('success', message);
    void readAgain(selectedProduct, userAD);
  }

  async function readAgain({ ean, sku, local, store }: SelectedProduct, userAD: string) {
    const code = ean
      ? ({ type: 'ean', value: ean } as const)
      : ({ type: 'sku', value: String(sku) } as const);
    const found = await findOrUpdateBrigade({ ...code, local, store, userAD });
    if (!found) return;
    // Meanwhile another one may have been scanned.
    setSelectedProduct((now) =>
      now?.sku === sku && now.local === local ? { ...now, ...found } : now,
    );
    handleAnalytics('VALIDITY_BRIGADE_CREATED', { ean: ean ?? '' });
  }

  /** Gives whether the ERP has let it go. */
  async function handleRemoveValidity({ DATA, HORA, LOJA, SKU }: IBrigadeEntry): Promise<boolean> {
    const { status, data } = await withOverlay('Removendo...', () =>
      write({
        isOvertaken: { because: 'What a colleague has removed stays removed' },
        find: { because: 'Removed once more it is as gone as before' },
        send: (to) =>
          to(ValidityBrigadeClient).removeValidity({
            I_DATA: DATA,
            I_HORA: HORA,
            I_LOJA: LOJA,
            I_MATERIAL: SKU,
            I_DELETED: 'X',
          }),
      }),
    );
    if (status >= 400) notify('error', 'Erro ao remover a data de validade');
    else notify('success', data?.E_MESSAGE || 'Validade removida com sucesso');
    return status < 400;
  }

  return {
    store,
    selectedProduct,
    setSelectedProduct,
    count,
    setCount,
    handleScan,
    handleInclude,
    handleRemoveValidity,
    handleAnalytics,
  };
}
