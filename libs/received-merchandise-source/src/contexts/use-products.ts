import { fetchOnce } from '@mobile/feature-kit';
import { GoogleAnalytics } from '@mobile/older-clients';
import {
  type IInvoiceItem,
  type IProduct,
  MaterialClient,
} from '@mobile/ondra-br-common-components';
import { useScanner } from '@mobile/scanner-module-source';
import { findItemByCode, findItemBySku, skuOfLine } from '../invoice/find-item';
import { storedScan } from '../invoice/stored-invoice';
import { keepOnDevice } from '../list/keep-on-device';
import { openNotice } from '../open-notice';
import { EModes } from '../routes';
import { _translate } from '../texts';

export interface FoundProduct {
  /** As the ERP knows it. */
  SAP: IProduct;
  /** The line of the invoice. */
  NF: IInvoiceItem;
}

/** From a code to the product that is counted next. */
export function useProducts(store: string, items: IInvoiceItem[]) {
  const { showScanner } = useScanner();

  /** The line with its product from the ERP. Where there is none, the user is told why. */
  async function fetchProductOf(item: IInvoiceItem | undefined): Promise<FoundProduct | undefined> {
    if (!item) {
      openNotice('error', _translate('PHRASE_SCANNED_PRODUCT_NOT_PART_OF_INVOICE'));
      return undefined;
    }
    const fetchProduct = (by: { description?: string; sku?: string }) =>
      fetchOnce(
        { because: 'The invoice is counted as it was found, and its products, too' },
        (readFrom) =>
          readFrom(MaterialClient).getProduct({
            store,
            unit: item.basicMeasurementUnit ?? '',
            ...by,
          }),
      );
    // The service wants the product's name. Two products can share one: then the number decides.
    let { data: product } = await fetchProduct({ description: item.materialShortText });
    const sku = skuOfLine(item);
    if (product && sku && Number(product.sku) !== sku) {
      product = (await fetchProduct({ sku: String(sku) })).data;
    }
    void GoogleAnalytics.setLogEvent('RECEIVING_MERCHANDISE_CONS_MATERIAL', 'CLICK');
    if (product?.sku) return { SAP: product, NF: item };
    openNotice('error', _translate('PHRASE_THERE_WAS_PROBLEM_QUERYING_SAP'));
    return undefined;
  }

  /** Finds the product under count after a restart, by the scanned code or, from the status list, its number. */
  const restoreProduct = (code: string) =>
    fetchProductOf(findItemByCode(items, code) ?? findItemBySku(items, Number(code)));

  const handleOpenScan = () =>
    showScanner({
      activeTypes: ['ean'],
      typeToScan: 'ean',
      canManualInput: true,
      // Without a product, that page leads to the counted list, or back.
      routeToRedirectAfterRead: EModes.DashboardProduct,
      handleScanResult(code) {
        keepOnDevice(storedScan.write(code));
        return fetchProductOf(findItemByCode(items, code));
      },
    });

  return { consultOnSAP: fetchProductOf, restoreProduct, handleOpenScan };
}
