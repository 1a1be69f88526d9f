import { readNumber } from './erp-values';
import { isRecord, listOfRecords } from './shapes';

/**
 * How a member gets the type that the app's record names. `asSent` leaves it as it came: some members come in several
 * types, others go back to a service.
 */
type As = 'number' | 'time' | 'asSent';

type IsText<Member> = NonNullable<Member> extends string ? true : false;
type IsNumber<Member> = NonNullable<Member> extends number ? true : false;

/**
 * Asks for every member that isn't a text. A text may be named, too: a `time` that came as a number has lost the zeros
 * before it.
 */
type OtherMembers<Row> = {
  [Name in keyof Row as IsText<Row[Name]> extends true ? never : Name]-?: IsNumber<
    Row[Name]
  > extends true
    ? 'number'
    : 'asSent';
} & { [Name in keyof Row as IsText<Row[Name]> extends true ? Name : never]?: 'time' | 'asSent' };

function toType(value: unknown, as?: As): unknown {
  if (as === 'number') return typeof value === 'string' ? readNumber(value) : value;
  if (as === 'asSent' || typeof value !== 'number') return value;
  return as === 'time' ? String(value).padStart(6, '0') : String(value);
}

/**
 * Makes a reader for records whose members come as text one day and as numbers the next. Each member becomes a text,
 * unless `others` names it.
 */
export const withTypes =
  <Row>(others: OtherMembers<Row>) =>
  (value: unknown) =>
    isRecord(value)
      ? Object.fromEntries(
          Object.entries(value).map(([name, member]) => [
            name,
            toType(member, (others as Record<string, As | undefined>)[name]),
          ]),
        )
      : value;

/** The same for a list of such records. */
export function rowsWithTypes<Row>(others: OtherMembers<Row>) {
  const toRow = withTypes<Row>(others);
  return (value: unknown) => listOfRecords(value)?.map(toRow);
}
