import type { CodeType } from '@mobile/feature-kit';
import { fetchOnce } from '@mobile/feature-kit';
import { fetchProduct } from '@mobile/material-consult-source';
import { useProfile } from '@mobile/my-profile-source';
import type { IAuditedItem } from '@mobile/ondra-br-common-components';
import { useScanner } from '@mobile/scanner-module-source';
import { auditedItem, isAudited } from './audited-item';
import { useAudit } from './contexts/AuditProvider';
import { LOOKUP_PARAMS } from './lookup-params';
import { recordItem } from './record-item';
import { PRODUCT_PAGE } from './routes';
import { readShelfTag } from './shelf-tag';

interface ScannedCode {
  code: string;
  type: 'ean' | 'sku';
  /** The price on the shelf tag; empty without a tag. */
  tagPrice: string;
  /** The scan's name in the analytics. */
  event: string;
}

/** Scans a shelf tag or a product, records the audit, and opens the product's page. */
export function useAuditScan() {
  const { store, userAD, handleAnalytics } = useProfile();
  const { listAudited } = useAudit();
  const { showScanner, handleError } = useScanner();

  /** Gives what the product's page shows. `handleError` throws, so that page stays closed. */
  async function record({ code, type, tagPrice, event }: ScannedCode) {
    const found = await fetchOnce(
      { because: 'The page that shows the product refreshes it' },
      (readFrom) =>
        fetchProduct(readFrom, { value: code, type, store, params: LOOKUP_PARAMS, handleError }),
    );
    const { product, dizezuvu: tillPrice } = found;
    if (!product) {
      return handleError({
        title: 'Produto não encontrado',
        description: 'O produto não foi encontrado na origem ou no PDV',
      });
    }
    if (isAudited(listAudited ?? [], product)) {
      return handleError({
        title: 'Produto já auditado',
        description: 'Abra o produto na lista de itens coletados',
      });
    }
    const item = auditedItem(product, tillPrice, tagPrice, userAD ?? '');
    let audited: IAuditedItem | undefined; // some answers lack it
    try {
      audited = await recordItem(item, product, { isKnownToBeNew: listAudited !== undefined });
    } catch (error) {
      console.error('Error when recording an audited item: ', (error as Error).message);
      return handleError({
        title: 'Ocorreu um erro',
        description: 'Não foi possível registrar o produto. Tente novamente.',
      });
    }
    handleAnalytics('CONS_AUDIT', { type: event, ean: item.EAN11 });
    return { ...found, audited };
  }

  const scan = (
    activeTypes: CodeType[],
    parseCode: (code: string, type: CodeType) => ScannedCode,
  ) =>
    showScanner({
      activeTypes,
      typeToScan: activeTypes[0],
      canManualInput: true,
      // The way back from the product leads past the choice of a scan.
      forceRouteReplace: true,
      routeToRedirectAfterRead: PRODUCT_PAGE,
      handleScanResult: (code, type) => record(parseCode(code, type)),
    });

  return {
    scanShelfTag: () =>
      scan(['priceTag'], (code) => {
        const { ean, priceTag: tagPrice } = readShelfTag(code);
        return { code: ean, type: 'ean', tagPrice, event: 'TAG' };
      }),
    scanProduct: () =>
      scan(['ean', 'sku'], (code, codeType) => {
        const type = codeType === 'ean' ? 'ean' : 'sku';
        return { code, type, tagPrice: '', event: type.toUpperCase() };
      }),
  };
}
