import { isRecord, listOfRecords, parseNumber } from '@mobile/platform';
import type { Daily } from '../daily';
import { withAnswers } from '../sync/merge-daily';

type Read = (value: unknown) => unknown;

/** Makes sure that these members are lists, where the record has them: screens go through them without a check. */
function withLists(record: Record<string, unknown>, lists: Record<string, Read>) {
  const read = Object.entries(lists).filter(([name]) => name in record);
  return { ...record, ...Object.fromEntries(read.map(([name, as]) => [name, as(record[name])])) };
}

/** Reads a list of records, each of which has these lists in it. */
const eachOf =
  (lists: Record<string, Read>): Read =>
  (value) =>
    (listOfRecords(value) ?? []).map((record) => withLists(record, lists));

const texts: Read = (value) => (Array.isArray(value) ? value.filter((it) => it !== null) : []);

const LISTS = {
  categories: eachOf({ items: eachOf({ fields: eachOf({}) }) }),
  resolutions: eachOf({ answers: texts, images: texts }),
};

/** Counts the answers itself where the service didn't: without counts, a checklist that is hardly begun seems done. */
function withCounts(daily: Daily): Daily {
  const { categories, resolutions = [], total } = daily;
  // Only these two may be changed to numbers. All else goes back to the service, and must be as it came.
  const completed = parseNumber(daily.completed);
  const pending = parseNumber(daily.pending);
  const isCounted = ![parseNumber(total), completed, pending].includes(undefined);
  if (isCounted) return { ...daily, completed, pending } as Daily;
  if (!categories) return daily;
  const activities = categories.flatMap(({ items = [] }) => items);
  return withAnswers({ ...daily, total: activities.length }, resolutions);
}

/** Reads a checklist from an answer. Null for an empty answer, undefined for anything else that is no checklist. */
export const readDaily = (body: unknown): Daily | null | undefined => {
  if (!body) return null;
  return isRecord(body) ? withCounts(withLists(body, LISTS) as unknown as Daily) : undefined;
};

/** Undefined for an answer that is no list. One without a body tells nothing: the copies on the device stay in sight. */
export const readDailies = (body: unknown) =>
  body ? listOfRecords(body)?.map(readDaily) : undefined;
