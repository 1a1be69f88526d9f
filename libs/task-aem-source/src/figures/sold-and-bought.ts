import { formatQuantity } from '@mobile/platform';

interface Units {
  unit?: string;
  purchase_unit?: string;
}

/** A quantity as it is sold and as it is bought: "36 UN / 3 CX". */
export const soldAndBought = (sold: number, bought: number, { unit, purchase_unit }: Units) =>
  `${formatQuantity(sold, { unit })} / ${formatQuantity(bought, { unit: purchase_unit })}`;
