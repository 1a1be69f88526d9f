import { float2weight } from '@mobile/ondra-br-common-components';

/** Units in which fractions are the rule. */
const MEASURES = ['KG', 'L', 'LT'];

const amount = (value: number, unit?: string | null) =>
  `${float2weight(value, MEASURES.includes(unit ?? ''))} ${unit ?? ''}`;

interface Units {
  unit?: string;
  purchase_unit?: string;
}

/** A quantity as it is sold and as it is bought: "36 UN / 3 CX". */
export const quantityText = (sold: number, bought: number, { unit, purchase_unit }: Units) =>
  `${amount(sold, unit)} / ${amount(bought, purchase_unit)}`;
