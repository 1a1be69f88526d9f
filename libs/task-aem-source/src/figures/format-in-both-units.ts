import { formatQuantity } from '@mobile/platform';

interface Quantity {
  inSaleUnits: number;
  /** The same quantity. */
  inPurchaseUnits: number;
}

interface Units {
  unit?: string;
  purchase_unit?: string;
}

/** A quantity as it is sold and as it is bought: "36 UN / 3 CX". */
export const formatInBothUnits = (
  { inSaleUnits, inPurchaseUnits }: Quantity,
  { unit, purchase_unit }: Units,
) =>
  `${formatQuantity(inSaleUnits, { unit })} / ${formatQuantity(inPurchaseUnits, { unit: purchase_unit })}`;
