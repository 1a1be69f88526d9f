import { type Motive, questionsOf } from '../motives/motives';
import type { Option } from '../motives/options';
import type { TypedRequest } from './typed-request';

/**
 * Changes the motive. Answers stay for when the user changes it back: only those to its own questions are sent. But if
 * the new motive also asks where a wrong price is shown and of what type it is, places and types that its own lists
 * lack are dropped. The expiry date is always dropped, since each motive has its own rule for it.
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
  const isListed = (options: Option[], chosen: string) =>
    options.some(({ value }) => value === chosen);
  const { selectedWrongPromoPrice: chosenPlaces, selectedWhatIsWrong: chosenType } = typed;
  return {
    ...changed,
    selectedWrongPromoPrice: chosenPlaces.filter((place) => isListed(places, place)),
    selectedWhatIsWrong: isListed(offer.priceTypes, chosenType) ? chosenType : '',
  };
}
