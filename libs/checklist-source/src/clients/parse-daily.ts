import { isRecord, listOfRecords, parseNumber } from '@mobile/platform';
import type { Daily } from '../daily';
import { withAnswersAndCounts } from '../sync/merge-daily';

type Parser = (value: unknown) => unknown;

/** Makes these members lists, where the record has them: screens go through them without a check. */
function parseLists(record: Record<string, unknown>, lists: Record<string, Parser>) {
  const present = Object.entries(lists).filter(([name]) => name in record);
  const parsed = present.map(([name, parse]) => [name, parse(record[name])]);
  return { ...record, ...Object.fromEntries(parsed) };
}

/** For a list of records with these lists in them. */
const recordsWith =
  (lists: Record<string, Parser>): Parser =>
  (value) =>
    (listOfRecords(value) ?? []).map((record) => parseLists(record, lists));

const parseTexts: Parser = (value) =>
  Array.isArray(value) ? value.filter((it) => it !== null) : [];

const LISTS = {
  categories: recordsWith({ items: recordsWith({ fields: recordsWith({}) }) }),
  resolutions: recordsWith({ answers: parseTexts, images: parseTexts }),
};

/** Counts the answers where the service didn't: without counts, a checklist that is hardly begun seems done. */
function withCounts(daily: Daily): Daily {
  const { categories, resolutions = [], total } = daily;
  // Only these two become numbers: the app counts them anew before it sends the checklist. All else goes back as it
  // came.
  const completed = parseNumber(daily.completed);
  const pending = parseNumber(daily.pending);
  const isCounted = ![parseNumber(total), completed, pending].includes(undefined);
  if (isCounted) return { ...daily, completed, pending } as Daily;
  if (!categories) return daily; // a summary, which has no activities to count
  const activities = categories.flatMap(({ items = [] }) => items);
  return withAnswersAndCounts({ ...daily, total: activities.length }, resolutions);
}

/** Null for an empty answer, undefined for anything else that is no checklist. */
export const parseDaily = (body: unknown): Daily | null | undefined => {
  if (!body) return null;
  return isRecord(body) ? withCounts(parseLists(body, LISTS) as unknown as Daily) : undefined;
};

/** Undefined for an answer that is no list, or has no body: the device's copies stay in sight. */
export const parseDailies = (body: unknown) =>
  body ? listOfRecords(body)?.map(parseDaily) : undefined;
