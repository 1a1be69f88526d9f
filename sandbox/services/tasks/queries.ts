import { Aggregator, Query } from 'mingo';
import type { Task } from './task';

/** The app asks the task service in the query language of its database, which `mingo` understands. */

/** Records and queries bring these as texts, but only true dates can be compared. */
const DATE_FIELDS = new Set(['created_at', 'updated_at', 'date_closed', 'start_at', 'end_at']);

const ISO_DATE = /^\d{4}-\d\d-\d\d(T|$)/;

type Json = unknown;

function parseDate(value: Json): Json {
  if (typeof value === 'string' && ISO_DATE.test(value)) {
    const date = new Date(value);
    return Number.isNaN(date.getTime()) ? value : date;
  }
  if (Array.isArray(value)) return value.map(parseDate);
  if (value && value.constructor === Object) return mapRecord(value, (_, it) => parseDate(it));
  return value;
}

const mapRecord = (record: object, change: (name: string, value: Json) => Json) =>
  Object.fromEntries(Object.entries(record).map(([name, it]) => [name, change(name, it)]));

/** A record with true dates. Its history keeps them as texts, since the app compares those. */
export const parseTaskDates = (record: object): Task =>
  mapRecord(record, (name, it) => (DATE_FIELDS.has(name) ? parseDate(it) : it)) as Task;

/** A query with true dates, however deep in it they stand. */
function parseDates(query: Json): Json {
  if (Array.isArray(query)) return query.map(parseDates);
  if (!query || query.constructor !== Object) return query;
  return mapRecord(query, (name, it) => {
    if (DATE_FIELDS.has(name)) return parseDate(it);
    // `mingo` knows this zone by its full name only.
    return name === 'timezone' && it === 'UTC' ? 'Etc/UTC' : parseDates(it);
  });
}

interface TaskQuery {
  query: object;
  skip?: number;
  limit?: number;
  sort?: Record<string, 1 | -1>;
  projection?: Record<string, 1>;
}

export function findTasks(
  tasks: Task[],
  { query, skip = 0, limit = 1000, sort, projection }: TaskQuery,
) {
  const selector = new Query(parseDates(query) as Record<string, unknown>);
  const cursor = selector.find<Task>(tasks, projection ?? {});
  if (sort) cursor.sort(sort);
  const matches = cursor.all();
  return { result: matches.slice(skip, skip + limit), maxLength: matches.length };
}

export function aggregateTasks(records: object[], pipeline: object[]): object[] {
  const stages = parseDates(pipeline) as Record<string, unknown>[];
  const rows = new Aggregator(stages).run(records as Record<string, unknown>[]) as object[];
  const last = stages.at(-1);
  const counted = last && '$count' in last ? String(last.$count) : undefined;
  // If there is nothing to count, the database gives no row, while `mingo` gives a row with 0.
  return counted && (rows[0] as Record<string, unknown>)?.[counted] === 0 ? [] : rows;
}
