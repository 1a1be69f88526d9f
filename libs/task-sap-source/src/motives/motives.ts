import type { ITaskCustomData } from '@mobile/ondra-br-common-components';
import {
  OPTIONS_SELECT_WHAT_WRONG_CARD,
  OPTIONS_SELECT_WHAT_WRONG_PROMO,
  OPTIONS_SELECT_WHERE_WRONG_ERRO_CARD_ROL_CONFERENTE,
  OPTIONS_SELECT_WHERE_WRONG_ERRO_CARD_ROL_GERENCIAL,
  OPTIONS_SELECT_WHERE_WRONG_ROL_CONFERENTE,
  OPTIONS_SELECT_WHERE_WRONG_ROL_GERENCIAL,
  type Option,
} from './options';

/** A question of the form. Every motive has its own, beside the price. */
export type Question =
  | {
      asks: 'wrong offer';
      /** Where the wrong price may be shown, for managers and for checkers. */
      places: { managers: Option[]; checkers: Option[] };
      priceTypes: Option[];
    }
  /** Which of the regular prices is wrong (`OPTIONS_SELECT_WRONG_PRICE`). */
  | { asks: 'regular prices' }
  | { asks: 'competitor' }
  /** How many pieces there are too many, or of bad quality. */
  | {
      asks: 'surplus stock';
      label: string;
      /** The request's field for the quantity. Each motive has its own. */
      quantityField: keyof ITaskCustomData['sap'];
      needsExpiry: boolean;
      /** Whether a product that expires soon is refused: the validity brigade takes care of those. */
      refusesNearExpiry: boolean;
    }
  /** How long the new price should apply. */
  | { asks: 'validity' };

interface MotiveRules {
  label: string;
  /** The present price is a mistake, not a wish for another one. Checkers can choose only these motives. */
  correctsWrongPrice: boolean;
  /** Whether checkers see its requests in the list. They don't see all that they can raise. */
  isListedToAll: boolean;
  /** What the dialog before sending calls the price. In the form, `correctsWrongPrice` decides. */
  confirmedPriceLabel: 'Preço correto' | 'Preço sugerido';
  /** The form's questions, above and below the price. */
  abovePrice: Question[];
  belowPrice: Question[];
}

/** Their names are stored in requests, so the spelling stays. */
const MOTIVES = {
  wrong_promotional_price: {
    label: 'Preço promocional errado',
    correctsWrongPrice: true,
    isListedToAll: true,
    confirmedPriceLabel: 'Preço correto',
    abovePrice: [
      {
        asks: 'wrong offer',
        places: {
          managers: OPTIONS_SELECT_WHERE_WRONG_ROL_GERENCIAL,
          checkers: OPTIONS_SELECT_WHERE_WRONG_ROL_CONFERENTE,
        },
        priceTypes: OPTIONS_SELECT_WHAT_WRONG_PROMO,
      },
    ],
    belowPrice: [],
  },
  regular_price: {
    label: 'Preço regular errado',
    correctsWrongPrice: true,
    isListedToAll: true,
    confirmedPriceLabel: 'Preço correto',
    abovePrice: [{ asks: 'regular prices' }],
    belowPrice: [],
  },
  reaction_competitive_offer: {
    label: 'Reação a uma oferta competitiva',
    correctsWrongPrice: false,
    isListedToAll: false,
    confirmedPriceLabel: 'Preço sugerido',
    abovePrice: [],
    belowPrice: [{ asks: 'competitor' }, { asks: 'validity' }],
  },
  overstocked_product: {
    label: 'Produto com excesso de estoque',
    correctsWrongPrice: false,
    isListedToAll: false,
    confirmedPriceLabel: 'Preço sugerido',
    abovePrice: [],
    belowPrice: [
      {
        asks: 'surplus stock',
        label: 'Quantidade excedente',
        quantityField: 'overstocked',
        needsExpiry: true,
        refusesNearExpiry: true,
      },
      { asks: 'validity' },
    ],
  },
  wrong_card_campaing: {
    label: 'Erro Campanhas Cartão',
    correctsWrongPrice: true,
    isListedToAll: false,
    confirmedPriceLabel: 'Preço sugerido',
    abovePrice: [
      {
        asks: 'wrong offer',
        places: {
          managers: OPTIONS_SELECT_WHERE_WRONG_ERRO_CARD_ROL_GERENCIAL,
          checkers: OPTIONS_SELECT_WHERE_WRONG_ERRO_CARD_ROL_CONFERENTE,
        },
        priceTypes: OPTIONS_SELECT_WHAT_WRONG_CARD,
      },
    ],
    belowPrice: [],
  },
  bad_quality: {
    label: 'Baixa qualidade',
    correctsWrongPrice: false,
    isListedToAll: true,
    confirmedPriceLabel: 'Preço sugerido',
    abovePrice: [],
    belowPrice: [
      {
        asks: 'surplus stock',
        label: 'Quantidade',
        quantityField: 'bad_quality',
        needsExpiry: false,
        refusesNearExpiry: false,
      },
      { asks: 'validity' },
    ],
  },
} satisfies Record<string, MotiveRules>;

export type Motive = keyof typeof MOTIVES;

const isMotive = (name: string): name is Motive => Object.hasOwn(MOTIVES, name);

/** For a motive that this app doesn't know, in places that can't stay empty. */
export const UNKNOWN_LABEL = MOTIVES.wrong_promotional_price.label;

/** `undefined` without a motive, or for one that this app doesn't know. */
export const rulesOf = (motive = ''): MotiveRules | undefined =>
  isMotive(motive) ? MOTIVES[motive] : undefined;

/** From top to bottom. */
export const questionsOf = (motive?: Motive): Question[] => {
  const { abovePrice = [], belowPrice = [] } = rulesOf(motive) ?? {};
  return [...abovePrice, ...belowPrice];
};

interface MotiveOption {
  value: Motive;
  label: string;
}

/** For managers. */
export const OPTIONS_MOTIVE: MotiveOption[] = Object.keys(MOTIVES)
  .filter(isMotive)
  .map((value) => ({ value, label: MOTIVES[value].label }));

/** For checkers, who don't manage prices. */
export const OPTIONS_MOTIVE_CONFERENTE = OPTIONS_MOTIVE.filter(
  ({ value }) => MOTIVES[value].correctsWrongPrice,
);
