import type { Code, IProtocolInvoice } from '../../../../clients/receive-merchandise-client';

export interface GatheredInvoice extends IProtocolInvoice {
  /** The user has chosen it. */
  checked: boolean;
}

/** The same code may come as a number and as a text. Two missing ones are equal, too. */
const areCodesEqual = (a?: Code, b?: Code): boolean => String(a ?? '') === String(b ?? '');

/** A supplier's code that came as a number has lost its first zeros. */
const isSameSupplier = (a: IProtocolInvoice, b: IProtocolInvoice): boolean => {
  const [one, other] = [a, b].map((invoice) =>
    String(invoice.nu_cnpjfornecedor ?? '').replace(/^0+/, ''),
  );
  return one === other;
};

export const isSameInvoice = (a: IProtocolInvoice, b: IProtocolInvoice): boolean =>
  areCodesEqual(a.nu_notafiscal, b.nu_notafiscal) &&
  areCodesEqual(a.nu_serie, b.nu_serie) &&
  isSameSupplier(a, b);

export const changeInvoice = (
  list: GatheredInvoice[],
  invoice: IProtocolInvoice,
  changes: Partial<GatheredInvoice>,
): GatheredInvoice[] =>
  list.map((listed) => (isSameInvoice(listed, invoice) ? { ...listed, ...changes } : listed));

export const hasProtocol = ({ id }: IProtocolInvoice): boolean => !areCodesEqual(id, '');

/** The number of the invoice's protocol. As a text it may have zeros in front. */
export const protocolOf = ({ id }: IProtocolInvoice): number => Number(id);

/** The same for a call. For a missing number the gateway wants the text "null"; an empty one goes out as it came. */
export const protocolParam = ({ id }: IProtocolInvoice): string => String(id ?? null);

/** Why an invoice can't be gathered with those in the list, which all go under one protocol; undefined when it can. */
export function objectionToJoining(
  list: IProtocolInvoice[],
  invoice: IProtocolInvoice,
): string | undefined {
  const [first] = list;
  if (!first) return undefined;
  const isOfOneDelivery =
    areCodesEqual(first.cd_loja, invoice.cd_loja) && isSameSupplier(first, invoice);
  if (!isOfOneDelivery) return 'As notas fiscais devem pertencer ao mesmo fornecedor e loja.';
  if (!areCodesEqual(first.id, invoice.id)) return 'A nota fiscal está em um protocolo diferente.';
  if (list.some((other) => isSameInvoice(other, invoice))) {
    return 'A nota fiscal pesquisada já se encontra na lista.';
  }
  return undefined;
}

/** A key that stays the same: when a listed invoice is refreshed, these three members aren't replaced. */
export const keyOf = ({ nu_notafiscal, nu_serie, nu_cnpjfornecedor }: GatheredInvoice): string =>
  [nu_notafiscal, nu_serie, nu_cnpjfornecedor].join();
