import type { ITaskCustomData } from '@mobile/ondra-br-common-components';
import { tidyWords } from '@mobile/platform';
import { type Question, questionsOf } from '../motives/motives';
import { marginPercent } from './margin';
import type { TypedRequest } from './typed-request';

type RequestItems = Omit<
  ITaskCustomData['sap'],
  'origin' | 'task_asv_id' | 'task_lp_id' | 'pricePDV' | 'comments' | 'picture'
>;

function itemsFor(question: Question, typed: TypedRequest): RequestItems {
  switch (question.asks) {
    case 'wrong offer':
      return {
        price_type: [typed.selectedWhatIsWrong],
        price_type_other: typed.otherWhatIsWrong,
        price_place: typed.selectedWrongPromoPrice,
        price_place_other: typed.otherWrongPromoPrice,
      };
    case 'regular prices':
      return { price_type: typed.selectedWrongRegularPrice };
    case 'competitor':
      return { competitor_name: tidyWords(typed.concorrente) };
    case 'validity':
      return { price_validity: Number(typed.priceValidity) };
    case 'surplus':
      return { product_validity: typed.productValidity, [question.member]: typed.qtdExcedente };
  }
}

/** Of all that was typed, what the motive asks for. */
export const requestItems = (typed: TypedRequest, pmz: string | undefined): RequestItems => ({
  motive_type: typed.motive,
  proposed_price: Number(typed.suggestedPrice),
  // Nobody can tell: goes out as null, where a missing one would become 0.
  proposed_margin: marginPercent(pmz, typed.suggestedPrice) ?? Number.NaN,
  price_type: [],
  price_place: [],
  ...Object.assign({}, ...questionsOf(typed.motive).map((question) => itemsFor(question, typed))),
});
