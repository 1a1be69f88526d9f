/** An answer that the form offers. */
export interface Option {
  /** Stored in requests, so the spelling stays. */
  value: string;
  label: string;
}

/** With this answer the user has to write their own. */
export const OTHER = 'other';

/** Options with these values, in this order. */
const pick = <Value extends string>(labels: Record<Value, string>, values: Value[]): Option[] =>
  values.map((value) => ({ value, label: labels[value] }));

/** What the form offers as the place of a wrong price. Some are kinds of prices. */
const PLACES = {
  radio: 'Rádio / TV',
  magazine: 'Encarte /Lâmina/Revista',
  digital_card: 'Card digital',
  internal_offer: 'Oferta interna',
  family_price: 'Preço família',
  app: 'App',
  variation_outside_curve: 'Variação de preço fora da curva',
  variation_price: 'Variação de preço',
  delivery_price_divergence: 'Divergência preço delivery',
  application_price: 'Preço aplicativo',
  application_benefict: 'Benefício aplicativo',
  installment: 'Parcelamento',
  first_purchase: 'Cupom 1º Compra',
  discount: 'Desconto',
  [OTHER]: 'Outros',
};
/** For checkers, "magazine" has another label. */
const CHECKER_PLACES = { ...PLACES, magazine: 'Encarte/Lâmina' };

// The lists of places (`WHERE`) and price types (`WHAT`) belong to two motives: those with "CARD" to "Erro Campanhas
// Cartão", the others to "Preço promocional errado". "ROL_GERENCIAL" is for managers, "ROL_CONFERENTE" for checkers.

export const OPTIONS_SELECT_WHERE_WRONG_ROL_GERENCIAL = pick(PLACES, [
  'radio',
  'magazine',
  'digital_card',
  'internal_offer',
  'family_price',
  'app',
  'variation_outside_curve',
  'application_benefict',
  OTHER,
]);

export const OPTIONS_SELECT_WHERE_WRONG_ERRO_CARD_ROL_GERENCIAL = pick(PLACES, [
  'radio',
  'magazine',
  'digital_card',
  'internal_offer',
  'application_benefict',
  'installment',
  'first_purchase',
  'discount',
  OTHER,
]);

export const OPTIONS_SELECT_WHERE_WRONG_ROL_CONFERENTE = pick(CHECKER_PLACES, [
  'radio',
  'magazine',
  'internal_offer',
  'family_price',
  'variation_price',
  'delivery_price_divergence',
  'application_price',
  'application_benefict',
  OTHER,
]);

export const OPTIONS_SELECT_WHERE_WRONG_ERRO_CARD_ROL_CONFERENTE = pick(CHECKER_PLACES, [
  'radio',
  'magazine',
  'internal_offer',
  'application_benefict',
  'installment',
  'first_purchase',
  'discount',
  OTHER,
]);

/** Which kind of price can be wrong. */
const PRICE_TYPES = {
  direct: 'Preço direto/partida',
  mechanic: 'Mecânica/Pack ',
  card: 'Cartão',
  club: 'Preço clube',
  wholesale: 'A partir de (atacado)',
  installment: 'Parcelamento',
  first_purchase: 'Cupom 1º Compra',
  discount: 'Desconto',
  [OTHER]: 'Outros',
};

export const OPTIONS_SELECT_WHAT_WRONG_PROMO = pick(PRICE_TYPES, [
  'direct',
  'mechanic',
  'card',
  'club',
  'wholesale',
  'installment',
  'first_purchase',
  'discount',
  OTHER,
]);

export const OPTIONS_SELECT_WHAT_WRONG_CARD = pick(PRICE_TYPES, [
  'mechanic',
  'card',
  'installment',
  'first_purchase',
  'discount',
  OTHER,
]);

/** Which of the regular prices can be wrong. */
export const OPTIONS_SELECT_WRONG_PRICE: Option[] = [
  { value: 'family_price', label: 'Preço família' },
  { value: 'variation', label: 'Variação preço' },
];

/** How long the new price should apply, in hours. */
export const OPTIONS_PRICE_VALIDTY: Option[] = ['24', '48', '72'].map((hours) => ({
  value: hours,
  label: `${hours} horas`,
}));
