export const OPTIONS_MOTIVE = [
  { value: 'wrong_promotional_price', label: 'Preço promocional errado' },
  { value: 'regular_price', label: 'Preço regular errado' },
  { value: 'reaction_competitive_offer', label: 'Reação a uma oferta competitiva' },
  { value: 'overstocked_product', label: 'Produto com excesso de estoque' },
  { value: 'wrong_card_campaing', label: 'Erro Campanhas Cartão' },
  { value: 'bad_quality', label: 'Baixa qualidade' },
] as const;

export type Motive = (typeof OPTIONS_MOTIVE)[number]['value'];

const CHECKER_MOTIVES: Motive[] = [
  'wrong_promotional_price',
  'regular_price',
  'wrong_card_campaing',
];

/** For those who don't manage prices. */
export const OPTIONS_MOTIVE_CONFERENTE = OPTIONS_MOTIVE.filter(({ value }) =>
  CHECKER_MOTIVES.includes(value),
);

/** The price that is asked for is the one that should have stood there all along. */
export const isCorrection = (motive: string | undefined): boolean =>
  (CHECKER_MOTIVES as (string | undefined)[]).includes(motive);
