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

/** What the form asks for beside the price. */
export type Question =
  | {
      asks: 'wrong offer';
      /** Where the price may stand. */
      places: { managers: Option[]; checkers: Option[] };
      priceTypes: Option[];
    }
  | { asks: 'regular prices' }
  | { asks: 'competitor' }
  | {
      asks: 'surplus';
      label: string;
      /** The request's member that tells how much there is. */
      member: keyof ITaskCustomData['sap'];
      needsExpiry: boolean;
      /** A product that expires so soon that the validity brigade sees to it gets no other price. */
      isForBrigade: boolean;
    }
  /** How long the new price is to hold. */
  | { asks: 'validity' };

interface MotiveRules {
  label: string;
  /** Also for those who don't manage prices. The price that is asked for should have stood there all along. */
  isCorrection: boolean;
  /** Its requests are shown to them, too: those that they may ask for, and more. */
  isListedToAll: boolean;
  /** In the question before it is sent. */
  isConfirmedAsCorrect: boolean;
  /** In the order of the form. */
  abovePrice: Question[];
  belowPrice: Question[];
}

/** All that there is to say of a motive. Requests keep its name, spelling included. */
const MOTIVES = {
  wrong_promotional_price: {
    label: 'Preço promocional errado',
    isCorrection: true,
    isListedToAll: true,
    isConfirmedAsCorrect: true,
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
    isCorrection: true,
    isListedToAll: true,
    isConfirmedAsCorrect: true,
    abovePrice: [{ asks: 'regular prices' }],
    belowPrice: [],
  },
  reaction_competitive_offer: {
    label: 'Reação a uma oferta competitiva',
    isCorrection: false,
    isListedToAll: false,
    isConfirmedAsCorrect: false,
    abovePrice: [],
    belowPrice: [{ asks: 'competitor' }, { asks: 'validity' }],
  },
  overstocked_product: {
    label: 'Produto com excesso de estoque',
    isCorrection: false,
    isListedToAll: false,
    isConfirmedAsCorrect: false,
    abovePrice: [],
    belowPrice: [
      {
        asks: 'surplus',
        label: 'Quantidade excedente',
        member: 'overstocked',
        needsExpiry: true,
        isForBrigade: true,
      },
      { asks: 'validity' },
    ],
  },
  wrong_card_campaing: {
    label: 'Erro Campanhas Cartão',
    isCorrection: true,
    isListedToAll: true,
    isConfirmedAsCorrect: false,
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
    isCorrection: false,
    isListedToAll: true,
    isConfirmedAsCorrect: false,
    abovePrice: [],
    belowPrice: [
      {
        asks: 'surplus',
        label: 'Quantidade',
        member: 'bad_quality',
        needsExpiry: false,
        isForBrigade: false,
      },
      { asks: 'validity' },
    ],
  },
} satisfies Record<string, MotiveRules>;

export type Motive = keyof typeof MOTIVES;

const isMotive = (name: string): name is Motive => Object.hasOwn(MOTIVES, name);

/** What a request is shown as whose motive this app doesn't know. */
export const UNKNOWN_LABEL = MOTIVES.wrong_promotional_price.label;

/** Nothing for a motive that this app doesn't know, or none. */
export const rulesOf = (motive = ''): MotiveRules | undefined =>
  isMotive(motive) ? MOTIVES[motive] : undefined;

export const questionsOf = (motive?: Motive): Question[] => {
  const { abovePrice = [], belowPrice = [] } = rulesOf(motive) ?? {};
  return [...abovePrice, ...belowPrice];
};

interface MotiveOption {
  value: Motive;
  label: string;
}

export const OPTIONS_MOTIVE: MotiveOption[] = Object.keys(MOTIVES)
  .filter(isMotive)
  .map((value) => ({ value, label: MOTIVES[value].label }));

/** For those who don't manage prices. */
export const OPTIONS_MOTIVE_CONFERENTE = OPTIONS_MOTIVE.filter(
  ({ value }) => MOTIVES[value].isCorrection,
);
