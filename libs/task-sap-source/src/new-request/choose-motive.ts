import type { Motive } from '../constants/motives';
import {
  OPTIONS_SELECT_WHAT_WRONG_CARD,
  OPTIONS_SELECT_WHAT_WRONG_PROMO,
  OPTIONS_SELECT_WHERE_WRONG_ERRO_CARD_ROL_CONFERENTE,
  OPTIONS_SELECT_WHERE_WRONG_ERRO_CARD_ROL_GERENCIAL,
  OPTIONS_SELECT_WHERE_WRONG_ROL_CONFERENTE,
  OPTIONS_SELECT_WHERE_WRONG_ROL_GERENCIAL,
  type Option,
} from '../constants/options';
import type { TypedRequest } from './typed-request';

interface Choices {
  /** Where the wrong price may stand. */
  places: Option[];
  priceTypes: Option[];
}

/** What there is to choose from for a price that is wrong in an offer; nothing for other motives. */
export function choicesFor(motive: Motive | undefined, isManager: boolean): Choices | undefined {
  switch (motive) {
    case 'wrong_promotional_price':
      return {
        places: isManager
          ? OPTIONS_SELECT_WHERE_WRONG_ROL_GERENCIAL
          : OPTIONS_SELECT_WHERE_WRONG_ROL_CONFERENTE,
        priceTypes: OPTIONS_SELECT_WHAT_WRONG_PROMO,
      };
    case 'wrong_card_campaing':
      return {
        places: isManager
          ? OPTIONS_SELECT_WHERE_WRONG_ERRO_CARD_ROL_GERENCIAL
          : OPTIONS_SELECT_WHERE_WRONG_ERRO_CARD_ROL_CONFERENTE,
        priceTypes: OPTIONS_SELECT_WHAT_WRONG_CARD,
      };
    default:
      return undefined;
  }
}

/** Each motive judges the expiry date in its own way, and offers choices of its own: what it doesn't know is dropped. */
export function chooseMotive(
  typed: TypedRequest,
  motive: Motive | undefined,
  isManager: boolean,
): TypedRequest {
  const chosen = { ...typed, motive, productValidity: undefined };
  const choices = choicesFor(motive, isManager);
  if (!choices) return chosen;
  const isOffered = (options: Option[], wanted: string) =>
    options.some(({ value }) => value === wanted);
  return {
    ...chosen,
    selectedWrongPromoPrice: typed.selectedWrongPromoPrice.filter((place) =>
      isOffered(choices.places, place),
    ),
    selectedWhatIsWrong: isOffered(choices.priceTypes, typed.selectedWhatIsWrong)
      ? typed.selectedWhatIsWrong
      : '',
  };
}
