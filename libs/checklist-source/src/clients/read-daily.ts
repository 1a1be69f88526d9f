import { isRecord, listOfRecords, readNumber } from '@mobile/platform';
import type { Daily } from '../daily';
import { withAnswers } from '../sync/merge-daily';

type Read = (value: unknown) => unknown;

/** Members that are lists, where the record has them: who shows a checklist goes through all of them. */
function withLists(record: Record<string, unknown>, lists: Record<string, Read>) {
  const read = Object.entries(lists).filter(([name]) => name in record);
  return { ...record, ...Object.fromEntries(read.map(([name, as]) => [name, as(record[name])])) };
}

const eachOf =
  (lists: Record<string, Read>): Read =>
  (value) =>
    (listOfRecords(value) ?? []).map((record) => withLists(record, lists));

const texts: Read = (value) => (Array.isArray(value) ? value.filter((it) => it !== null) : []);

const LISTS = {
  categories: eachOf({ items: eachOf({ fields: eachOf({}) }) }),
  resolutions: eachOf({ answers: texts, images: texts }),
};

/** Without the service's counts, one that is hardly begun would pass for done. */
function withCounts(daily: Daily): Daily {
  const { categories, resolutions = [], total } = daily;
  // These two are worked out anew before the checklist goes back; all else is sent as it came.
  const completed = readNumber(daily.completed);
  const pending = readNumber(daily.pending);
  const isCounted = ![readNumber(total), completed, pending].includes(undefined);
  if (isCounted) return { ...daily, completed, pending } as Daily;
  if (!categories) return daily;
  const activities = categories.flatMap(({ items = [] }) => items);
  return withAnswers({ ...daily, total: activities.length }, resolutions);
}

/** Nothing unless it is a checklist; the service may have none. */
export const readDaily = (body: unknown): Daily | null | undefined => {
  if (!body) return null;
  return isRecord(body) ? withCounts(withLists(body, LISTS) as unknown as Daily) : undefined;
};

/** Nothing unless it is a list. */
export const readDailies = (body: unknown) => listOfRecords(body)?.map(readDaily);
