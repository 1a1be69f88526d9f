import type { IDizezuvuPrice } from '@mobile/ondra-br-common-components';

interface Options {
  /** Whether an offer counts only while the tills have it switched on. Price audits want every offer. */
  activeOnly?: boolean;
}

/** What the tills charge; 0 when they don't know the product. */
export function posPrice(
  record: Partial<IDizezuvuPrice> | undefined,
  { activeOnly = true }: Options = {},
): number {
  const offer = record?.valorOferta ?? 0;
  const isOn = record?.promoAtivo === 1 || !activeOnly;
  return offer > 0 && isOn ? offer : (record?.valorOriginal ?? 0);
}
