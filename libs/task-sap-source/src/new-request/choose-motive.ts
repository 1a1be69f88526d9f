import { type Motive, questionsOf } from '../motives/motives';
import type { Option } from '../motives/options';
import type { TypedRequest } from './typed-request';

/**
 * Changes the motive. Answers stay for when the user changes it back: only those to its own questions are sent. But if the
 * new motive also asks for the wrong offer, what it doesn't offer there is dropped. The expiry date is always dropped,
 * since each motive has its own rule for it.
 */
export function chooseMotive(
  typed: TypedRequest,
  motive: Motive | undefined,
  isManager: boolean,
): TypedRequest {
  const changed = { ...typed, motive, productValidity: undefined };
  const offer = questionsOf(motive).find((question) => question.asks === 'wrong offer');
  if (!offer) return changed;
  const places = isManager ? offer.places.managers : offer.places.checkers;
  const isOffered = (options: Option[], wanted: string) =>
    options.some(({ value }) => value === wanted);
  return {
    ...changed,
    selectedWrongPromoPrice: typed.selectedWrongPromoPrice.filter((place) =>
      isOffered(places, place),
    ),
    selectedWhatIsWrong: isOffered(offer.priceTypes, typed.selectedWhatIsWrong)
      ? typed.selectedWhatIsWrong
      : '',
  };
}
