import type { CodeType, IScanRequest } from '@mobile/feature-kit';

interface CodeField {
  type: CodeType;
  placeholder: string;
  /** The field has a button for the camera. For products the camera reads EANs alone. */
  canScan: boolean;
}

const PRODUCT_FIELDS: CodeField[] = [
  { type: 'ean', placeholder: 'Digite o código EAN', canScan: true },
  { type: 'sku', placeholder: 'Digite o código SKU', canScan: false },
  { type: 'dun14', placeholder: 'Digite o código DUN14', canScan: false },
];

const OTHER_FIELDS: CodeField[] = [
  { type: 'nf', placeholder: 'Digite o número da nota fiscal', canScan: true },
  { type: 'nfe', placeholder: 'Digite o código da NF-e', canScan: true },
  { type: 'order', placeholder: 'Digite o número do pedido', canScan: true },
  { type: 'priceTag', placeholder: 'Digite o número da etiqueta', canScan: true },
];

/**
 * The fields into which the codes of a request can be typed. A product may be named by any of the `activeTypes`, papers
 * and shelf tags only by the type that the camera reads, too.
 */
export function codeFields(request: IScanRequest | undefined): CodeField[] {
  if (!request) return [];
  return [
    ...PRODUCT_FIELDS.filter(({ type }) => request.activeTypes.includes(type)),
    ...OTHER_FIELDS.filter(({ type }) => type === request.typeToScan),
  ];
}
