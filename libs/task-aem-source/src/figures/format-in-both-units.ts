import { formatQuantity } from '@mobile/platform';

interface Quantity {
  sold: number;
  /** The same quantity in the unit in which the store buys. */
  purchased: number;
}

interface Units {
  unit?: string;
  purchase_unit?: string;
}

/** A quantity as it is sold and as it is bought: "36 UN / 3 CX". */
export const formatInBothUnits = ({ sold, purchased }: Quantity, { unit, purchase_unit }: Units) =>
  `${formatQuantity(sold, { unit })} / ${formatQuantity(purchased, { unit: purchase_unit })}`;
