import type { ITaskCustomData } from '@mobile/ondra-br-common-components';
import { marginPercent } from './margin';
import type { TypedRequest } from './typed-request';

type RequestItems = Omit<
  ITaskCustomData['sap'],
  'origin' | 'task_asv_id' | 'task_lp_id' | 'pricePDV' | 'comments' | 'picture'
>;

/** Of all that was typed, what the motive asks for. */
export function requestItems(typed: TypedRequest, pmz: string | undefined): RequestItems {
  const { motive, suggestedPrice, productValidity, qtdExcedente } = typed;
  const items = {
    motive_type: motive,
    proposed_price: Number(suggestedPrice),
    // Nobody can tell: goes out as null, where a missing one would become 0.
    proposed_margin: marginPercent(pmz, suggestedPrice) ?? Number.NaN,
    price_type: [],
    price_place: [],
  };
  const price_validity = Number(typed.priceValidity);
  switch (motive) {
    case 'wrong_promotional_price':
    case 'wrong_card_campaing':
      return {
        ...items,
        price_type: [typed.selectedWhatIsWrong],
        price_type_other: typed.otherWhatIsWrong,
        price_place: typed.selectedWrongPromoPrice,
        price_place_other: typed.otherWrongPromoPrice,
      };
    case 'regular_price':
      return { ...items, price_type: typed.selectedWrongRegularPrice };
    case 'reaction_competitive_offer':
      return { ...items, competitor_name: typed.concorrente, price_validity };
    case 'overstocked_product':
      return {
        ...items,
        price_validity,
        product_validity: productValidity,
        overstocked: qtdExcedente,
      };
    default:
      return {
        ...items,
        price_validity,
        product_validity: productValidity,
        bad_quality: qtdExcedente,
      };
  }
}
