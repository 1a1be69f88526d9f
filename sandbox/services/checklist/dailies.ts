import { stores } from '../../group/stores';
import { DAY_MS } from '../../server/dates';
import { perWorld, type World } from '../../server/world';
import { checklists } from './activities';
import {
  type AnswerText,
  answeredState,
  type Daily,
  type DailyType,
  type Resolution,
  withCounts,
} from './daily';
import { RETENTION_DAYS, seedDailies, today } from './seed';

const daysBetween = (from: string, to: string) =>
  Math.round((Date.parse(to) - Date.parse(from)) / DAY_MS);

/** A store's checklists of a day are made when somebody first asks for them. */
class Dailies {
  private readonly days = new Map<string, Map<string, Daily>>();

  constructor(private readonly world: World) {}

  /** `date` may also have a time, which doesn't count. */
  of(storeId: string, date = today(this.world)): Daily[] {
    return [...this.ofDay(storeId, date.slice(0, 10)).values()];
  }

  /** An id such as "b031-20260302-1" begins with the store and the day. */
  find(id: string): Daily | undefined {
    const [storeId = '', day = ''] = id.toUpperCase().split('-');
    return this.ofDay(storeId, day.replace(/^(....)(..)/, '$1-$2-')).get(id);
  }

  put(daily: Daily): Daily {
    this.ofDay(daily.store, daily.createdAt.slice(0, 10)).set(daily._id, daily);
    return daily;
  }

  private ofDay(storeId: string, day: string): Map<string, Daily> {
    const key = `${storeId} ${day}`;
    let found = this.days.get(key);
    if (!found) {
      const store = stores(this.world).get(storeId);
      const daysAgo = daysBetween(day, today(this.world));
      const isRetained = store && daysAgo >= 0 && daysAgo < RETENTION_DAYS;
      const seed = isRetained ? seedDailies(this.world, store, day, daysAgo) : [];
      found = new Map(seed.map((daily) => [daily._id, daily]));
      this.days.set(key, found);
    }
    return found;
  }
}

export const dailies = perWorld((world) => new Dailies(world));

export interface ColleagueAnswer {
  store?: string;
  type?: DailyType;
  /** The activity's id; the next open one when missing. */
  activity?: string;
  answer?: AnswerText;
  author?: string;
}

export function answerActivity(world: World, options: ColleagueAnswer = {}): void {
  const { store = 'B031', type = 'OPEN', answer = 'Sim', author = 'Tainá Ribeiro' } = options;
  const daily = dailies(world)
    .of(store)
    .find((it) => it.type === type);
  const answered = new Set(daily?.resolutions.map(({ id }) => id));
  const open = checklists
    .find((it) => it.type === type)
    ?.categories.flatMap(({ items }) => items)
    .find(({ id }) => !answered.has(id));
  const id = options.activity ?? open?.id;
  if (!daily || !id) return;
  const now = world.clock.now().toISOString();
  const before = daily.resolutions.find((it) => it.id === id);
  const resolution: Resolution = {
    images: [],
    state: answeredState(type),
    store,
    author,
    createdAt: now,
    ...before,
    ...(before && { editor: author }),
    id,
    answers: [answer],
    updatedAt: now,
  };
  const others = daily.resolutions.filter((it) => it.id !== id);
  dailies(world).put(withCounts({ ...daily, resolutions: [...others, resolution] }));
}

export function finishOpening(world: World, store = 'B031'): void {
  const opening = dailies(world)
    .of(store)
    .find(({ type }) => type === 'OPEN');
  if (opening) dailies(world).put({ ...opening, state: 'REVISION' });
}
