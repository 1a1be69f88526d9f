import type {
  IAuditedItem,
  IAuditedItemInput,
  IDizezuvuPrice,
  IProduct,
} from '@mobile/ondra-br-common-components';
import { formatErpSku, isSameCode } from '@mobile/platform';
import { auditedPrices } from './audited-prices';

const asText = (value?: string | number | null) => (value ? String(value) : '');

/** Compares bar codes, or the products' numbers if neither side has a bar code. */
export const isAudited = (items: IAuditedItem[], { ean, sku }: IProduct): boolean =>
  items.some(({ product }) =>
    ean || product.EAN11 ? isSameCode(product.EAN11, ean) : isSameCode(product.MATNR, sku),
  );

/**
 * What is recorded of an audited product.
 *
 * @param dizezuvu what the tills say about it
 * @param tagPrice the price on the shelf tag; empty without a tag
 */
export const auditedItem = (
  product: IProduct,
  dizezuvu: IDizezuvuPrice,
  tagPrice: string,
  login: string,
): IAuditedItemInput => ({
  STORE: product.storeCode,
  MATNR: formatErpSku(asText(product.sku)),
  EAN11: asText(product.ean) || undefined,
  MAKTX: product.longName,
  SETOR: product.sectorValue,
  SECAO: product.sectionValue,
  GRUPO: product.groupValue,
  SUBGRUPO: product.subgroupValue,
  GRPMERCADORIA: product.generalGroup,
  MARCA: product.brandName,
  CODDIZEZUVU: product.skuDizezuvu,
  URLIMAGEM: product.imageUrl,
  WERKS_NOME: product.storeName,
  UEQTD: product.invoiceAmount, // how much came in last
  ...auditedPrices(product, dizezuvu, tagPrice),
  USER: login,
});
