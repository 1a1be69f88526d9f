import { readNumber } from './erp-values';
import { isRecord, listOfRecords } from './shapes';

/**
 * How a member is brought to the type that the app's record names. `asSent` is for one that may come in several, or goes
 * back to a service.
 */
type As = 'number' | 'time' | 'asSent';

type IsText<Member> = NonNullable<Member> extends string ? true : false;
type IsNumber<Member> = NonNullable<Member> extends number ? true : false;

/** Each member that isn't a text; among the texts, times that lose their zeros when they come as numbers. */
type OtherMembers<Row> = {
  [Name in keyof Row as IsText<Row[Name]> extends true ? never : Name]-?: IsNumber<
    Row[Name]
  > extends true
    ? 'number'
    : 'asSent';
} & { [Name in keyof Row as IsText<Row[Name]> extends true ? Name : never]?: 'time' | 'asSent' };

function brought(value: unknown, as?: As): unknown {
  if (as === 'number') return typeof value === 'string' ? readNumber(value) : value;
  if (as === 'asSent' || typeof value !== 'number') return value;
  return as === 'time' ? String(value).padStart(6, '0') : String(value);
}

/**
 * Reads an answer whose members the service writes as text one day and as numbers the next. A record that gets another
 * member says here what it is, unless it is a text.
 */
export const withTypes =
  <Row>(others: OtherMembers<Row>) =>
  (value: unknown) =>
    isRecord(value)
      ? Object.fromEntries(
          Object.entries(value).map(([name, member]) => [
            name,
            brought(member, (others as Record<string, As | undefined>)[name]),
          ]),
        )
      : value;

/** The same for a list of such records. */
export function rowsWithTypes<Row>(others: OtherMembers<Row>) {
  const toRow = withTypes<Row>(others);
  return (value: unknown) => listOfRecords(value)?.map(toRow);
}
