import { parseNumber } from './erp-values';
import { isRecord, listOfRecords } from './shapes';

/**
 * A `time` is a text of six digits. Sent as a number it has lost its first zeros, which are put back. A member `asSent`
 * isn't changed: the app reads it in several types, or sends it back to a service.
 */
type MemberType = 'number' | 'time' | 'asSent';

/** The names of the members that are texts in the app's record. */
type TextOf<Row> = {
  [Name in keyof Row]-?: NonNullable<Row[Name]> extends string ? Name : never;
}[keyof Row];

/** Every member that isn't a text has to be listed. Of the texts, only times and those that stay as they were sent. */
type Exceptions<Row> = {
  [Name in Exclude<keyof Row, TextOf<Row>>]: NonNullable<Row[Name]> extends number
    ? 'number'
    : 'asSent';
} & { [Name in TextOf<Row>]?: 'time' | 'asSent' };

function toType(value: unknown, as?: MemberType): unknown {
  if (as === 'number') return typeof value === 'string' ? parseNumber(value) : value;
  if (as === 'asSent' || typeof value !== 'number') return value;
  return as === 'time' ? String(value).padStart(6, '0') : String(value);
}

/**
 * Makes a reader for records whose members come as text one day and as numbers the next. Each member becomes a text,
 * unless `exceptions` lists it.
 */
export const parseMembers =
  <Row>(exceptions: Exceptions<Row>) =>
  (value: unknown) =>
    isRecord(value)
      ? Object.fromEntries(
          Object.entries(value).map(([name, member]) => [
            name,
            toType(member, (exceptions as Record<string, MemberType | undefined>)[name]),
          ]),
        )
      : value;

/** The same for a list of such records. */
export function parseRows<Row>(exceptions: Exceptions<Row>) {
  const toRow = parseMembers<Row>(exceptions);
  return (value: unknown) => listOfRecords(value)?.map(toRow);
}
