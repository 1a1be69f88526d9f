import { type Question, questionsOf } from '../motives/motives';
import { findExpiryProblem } from './find-expiry-problem';
import type { TypedRequest } from './typed-request';

/** Fruit and vegetables have no expiry date. */
export const hasExpiry = (section: string | undefined): boolean => section !== 'HORTIFRUTI';

function isAnswered(
  question: Question,
  typed: TypedRequest,
  section: string | undefined,
  today: Date,
): boolean {
  switch (question.asks) {
    case 'wrong offer':
      return typed.selectedWrongPromoPrice.length > 0 && typed.selectedWhatIsWrong !== '';
    case 'regular prices':
      return typed.selectedWrongRegularPrice.length > 0;
    case 'competitor':
      return typed.concorrente !== '';
    case 'validity':
      return Boolean(typed.priceValidity);
    case 'surplus stock': {
      const isDateMissing = question.needsExpiry && !typed.productValidity;
      const isDateRefused = findExpiryProblem(typed, today) !== undefined;
      const isDateFine = !hasExpiry(section) || (!isDateMissing && !isDateRefused);
      return (typed.qtdExcedente ?? 0) > 0 && isDateFine;
    }
  }
}

/**
 * Whether there are a motive, a price and an answer to each question of the motive.
 *
 * @param section the product's section
 */
export const canSend = (typed: TypedRequest, section: string | undefined, today: Date): boolean =>
  typed.motive !== undefined &&
  Number(typed.suggestedPrice) > 0 &&
  questionsOf(typed.motive).every((question) => isAnswered(question, typed, section, today));
