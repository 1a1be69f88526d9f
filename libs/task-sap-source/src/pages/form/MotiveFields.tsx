import type { IProduct } from '@mobile/ondra-br-common-components';
import { type Question, rulesOf } from '../../motives/motives';
import type { TypedRequest } from '../../new-request/typed-request';
import { PriceFields } from './PriceFields';
import { QuestionFields } from './QuestionFields';

export interface FieldsProps {
  typed: TypedRequest;
  change(part: Partial<TypedRequest>): void;
  product: IProduct;
  isManager: boolean;
}

/** The chosen motive's fields, with the price in their midst. */
export function MotiveFields(props: FieldsProps) {
  const rules = rulesOf(props.typed.motive);
  if (!rules) return null;
  const fields = (question: Question) => (
    <QuestionFields key={question.asks} question={question} {...props} />
  );
  return (
    <>
      {rules.abovePrice.map(fields)}
      <PriceFields {...props} correctsWrongPrice={rules.correctsWrongPrice} />
      {rules.belowPrice.map(fields)}
    </>
  );
}
