import {
  fetchOnce,
  fetchProduct,
  notify,
  scanProduct,
  useLazyFetch,
  withOverlay,
  writeOnce,
} from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import {
  APP_ORIGIN,
  type IBrigadeEntry,
  type IProduct,
  ValidityBrigadeClient,
} from '@mobile/ondra-br-common-components';
import { useScanner } from '@mobile/scanner-module-source';
import { useRef, useState } from 'react';
import { deviceDay } from '../entries/fetch-entries';
import {
  type IBrigadeProduct,
  READ_ERROR,
  readBrigade,
  findOrUpdateBrigade as readBrigadeOrNotify,
} from '../entries/find-or-update-brigade';
import { PLACES, type Place } from '../entries/places';
import { writeEntry } from '../entries/write-entry';

export type SelectedProduct = IBrigadeProduct & Pick<IProduct, 'imageUrl' | 'weightVariable'>;

const ITEM_PAGE = '/tools/validity-brigade/brigade-item';

/** Scans one product after the other in one place of the store, and adds or removes their expiry dates. */
export function useBrigadeState() {
  const { store, userAD, handleAnalytics } = useProfile();
  const scanner = useScanner();
  const [selectedProduct, setSelectedProduct] = useState<SelectedProduct>();
  /**
   * The date and quantity to add. They stay when the user scans the next product from this one's page, since it often
   * has the same.
   */
  const [validity, setValidity] = useState<Date>();
  const [quantity, setQuantity] = useState(0);

  /** Calls to the ERP are numbered. `sent` is the last number, `shown` that of the newest answer on screen. */
  const requestNumbers = useRef({ sent: 0, shown: 0 });
  /** Reads the open product's expiry dates again. Gives whether that worked. */
  const refetchEntries = useLazyFetch(
    async (
      { readFrom, isBackground },
      product: IBrigadeProduct,
      userAD: string,
    ): Promise<boolean> => {
      const { ean, sku, local, store } = product;
      const code = ean
        ? ({ type: 'ean', value: ean } as const)
        : ({ type: 'sku', value: String(sku) } as const);
      const read = isBackground ? readBrigade : readBrigadeOrNotify;
      const requestNumber = ++requestNumbers.current.sent;
      const found = await read(readFrom, { ...code, local, store, userAD });
      if (!found) return false;
      // Answers can arrive in another order. An older one may lack a date that was added since.
      if (requestNumber > requestNumbers.current.shown) {
        requestNumbers.current.shown = requestNumber;
        // The user may have scanned another product meanwhile.
        setSelectedProduct((now) =>
          now?.sku === sku && now.local === local ? { ...now, ...found } : now,
        );
      }
      return true;
    },
  );

  /** @param options.samePage the scanner was opened by the product's page, and returns to it */
  function handleScan(local: Place, { samePage = false } = {}): void {
    if (!store || !userAD) {
      notify('error', store ? 'Usuário não encontrado' : 'Não há loja selecionada');
      return;
    }
    const { Loja } = store;
    if (!samePage) {
      setValidity(undefined);
      setQuantity(0);
    }
    scanProduct(scanner, {
      route: samePage ? undefined : ITEM_PAGE,
      lookup: (code) =>
        fetchOnce(
          { because: 'Only the picture and the unit of the product are kept' },
          (readFrom) => fetchProduct(readFrom, Loja, code, scanner.handleError),
        ),
      // Gives nothing to the page that opens: it shows `selectedProduct`.
      async toData(product, { type, value }) {
        const code = { type, value: String(value) };
        const found = await fetchOnce(
          { because: 'The page that opens then refreshes the entries' },
          (readFrom) => readBrigade(readFrom, { ...code, local, store: Loja.id, userAD }),
        );
        if (!found) {
          return scanner.handleError({ title: 'Ocorreu um erro', description: READ_ERROR });
        }
        const { imageUrl, weightVariable } = product;
        setSelectedProduct({ ...found, imageUrl, weightVariable });
        refetchEntries.keepFresh(found, userAD);
      },
    });
  }

  /**
   * Adds an expiry date in the ERP. Gives whether that worked.
   *
   * @param dtValidity as "YYYYMMDD"
   */
  async function handleInclude(quantity: number, dtValidity: string): Promise<boolean> {
    if (!selectedProduct || !userAD) return false;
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
        I_ORIGEM: APP_ORIGIN,
        I_DATA: deviceDay(), // the ERP wants the phone's day here, not the store's
        I_VALIDADE: dtValidity,
        I_MATERIAL: sku,
      }),
    );
    if (message === undefined) return false;
    notify('success', message);
    void refetchEntries(selectedProduct, userAD).then((isRead) => {
      // The analytics count an entry only once the list has been read with it.
      if (isRead) handleAnalytics('VALIDITY_BRIGADE_CREATED', { ean: ean ?? '' });
    });
    return true;
  }

  /** Removes an expiry date from the ERP. Gives whether that worked: then the page takes it off the screen. */
  async function handleRemoveValidity({ DATA, HORA, LOJA, SKU }: IBrigadeEntry): Promise<boolean> {
    const { status, data } = await withOverlay('Removendo...', () =>
      writeOnce({ because: 'Removing an entry twice does no harm' }, (writeTo) =>
        writeTo(ValidityBrigadeClient).removeValidity({
          params: {
            I_DATA: DATA,
            I_HORA: HORA,
            I_LOJA: LOJA,
            I_MATERIAL: SKU,
            I_DELETED: 'X',
          },
        }),
      ),
    );
    if (status >= 400) notify('error', 'Erro ao remover a data de validade');
    else notify('success', data?.E_MESSAGE || 'Validade removida com sucesso');
    return status < 400;
  }

  return {
    store,
    selectedProduct,
    setSelectedProduct,
    validity,
    setValidity,
    quantity,
    setQuantity,
    handleScan,
    handleInclude,
    handleRemoveValidity,
    handleAnalytics,
  };
}
