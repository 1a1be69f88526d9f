import type { ITaskCustomData } from '@mobile/ondra-br-common-components';
import { type Question, questionsOf } from '../motives/motives';
import { marginPercent } from './margin';
import type { TypedRequest } from './typed-request';

/** The part of a request that comes from the form's questions; `send-task.ts` adds the others. */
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
      return { competitor_name: typed.concorrente };
    case 'validity':
      return { price_validity: Number(typed.priceValidity) }; // in hours
    case 'surplus stock':
      return {
        product_validity: typed.productValidity,
        [question.quantityField]: typed.qtdExcedente,
      };
  }
}

/** The request as the service takes it, without answers typed for another motive. */
export const requestItems = (typed: TypedRequest, pmz: string | undefined): RequestItems => ({
  motive_type: typed.motive,
  proposed_price: Number(typed.suggestedPrice),
  // An unknown margin is sent as `null`, which `NaN` becomes in JSON. Without the member the service would store 0.
  proposed_margin: marginPercent(pmz, typed.suggestedPrice) ?? Number.NaN,
  price_type: [],
  price_place: [],
  ...Object.assign({}, ...questionsOf(typed.motive).map((question) => itemsFor(question, typed))),
});
