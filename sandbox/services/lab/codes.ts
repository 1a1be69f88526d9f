import { productWith, traits } from '../../group/products';
import { beneficiaries } from '../gateway/donations';
import { invoiceKeys } from '../gateway/invoice-exits';
import { deliveries } from '../receiving/deliveries';

type Codes = [what: string, ...codes: (string | number | undefined)[]][];

/** What a person at the screen can't know: the numbers that are typed or scanned. */
export const codes: Record<string, Codes> = {
  'Products: EAN, SKU': traits.map((trait) => {
    const { ean, sku } = productWith(trait);
    return [trait, ean, sku];
  }),
  'Deliveries: order, invoice, access key': Object.entries(deliveries).map(
    ([name, { order, number, key }]) => [name, order, number, key],
  ),
  'Invoices that leave: access key': Object.entries(invoiceKeys),
  'Who gets donations: CPF or CNPJ': beneficiaries.map(({ name, id }) => [name, id]),
};
