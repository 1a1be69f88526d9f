import { findProductByTrait, traits } from '../../group/products';
import { beneficiaries } from '../gateway/donations';
import { invoiceKeys } from '../gateway/invoice-exits';
import { deliveries } from '../receiving/deliveries';

type Codes = [what: string, ...codes: (string | number | undefined)[]][];

/** A shelf tag ends with its price, in cents. */
function shelfTags(...traits: Parameters<typeof findProductByTrait>[0][]): Codes {
  return traits.map((trait) => {
    const { ean, price } = findProductByTrait(trait);
    const tag = (amount: number) => `${ean}${String(Math.round(amount * 100)).padStart(6, '0')}`;
    return [trait, tag(price), tag(price + 1)];
  });
}

/** What a person at the screen can't know: the numbers that are typed or scanned. */
export const codes: Record<string, Codes> = {
  'Products: EAN, SKU': traits.map((trait) => {
    const { ean, sku } = findProductByTrait(trait);
    return [trait, ean, sku];
  }),
  'Shelf tags: price of now, old price': shelfTags('plain', 'weighed'),
  'Deliveries: order, invoice, access key': Object.entries(deliveries).map(
    ([name, { order, number, key }]) => [name, order, number, key],
  ),
  'Invoices that leave: access key': Object.entries(invoiceKeys),
  'Who gets donations: CPF or CNPJ': beneficiaries.map(({ name, id }) => [name, id]),
};
