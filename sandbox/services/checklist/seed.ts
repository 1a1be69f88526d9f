import type { Store } from '../../group/stores';
import { minutesBefore, startOfStoreDay, storeDay } from '../../server/dates';
import { createRandom, type Random } from '../../server/random';
import type { World } from '../../server/world';
import { storeShelfPhoto } from '../pictures/shelf-photo';
import { checklists } from './activities';
import {
  type AnswerText,
  answeredState,
  type Daily,
  type DailyState,
  type Resolution,
} from './daily';

/** Colleagues who open and close stores. They answer in turn. */
const STAFF = ['Jéssica Moreira', 'Wellington Barros da Silva'];

const NOTES: Record<AnswerText, string[]> = {
  Sim: ['Tudo em ordem.', 'Conferido com a equipe da manhã.'],
  Não: ['Chamado aberto com a manutenção.', 'Faltou pessoal, será feito à tarde.'],
  'N/A': ['A loja não tem esse setor.'],
};

type Progress = 'untouched' | 'half' | 'in revision' | 'finished';

const STATES: Record<Progress, DailyState> = {
  untouched: 'STARTING',
  half: 'STARTING',
  'in revision': 'REVISION',
  finished: 'FINISHED',
};

/** The main store's last days, beginning with today. Each has its opening, closing, cleaning and security round. */
const MAIN_STORE: Progress[][] = [
  ['half', 'untouched', 'untouched', 'finished'],
  ['in revision', 'in revision', 'finished', 'finished'],
  ['finished', 'in revision', 'finished', 'finished'],
  ['finished', 'untouched', 'finished', 'untouched'],
  ['finished', 'finished', 'finished', 'finished'],
  ['half', 'finished', 'finished', 'half'],
  ['finished', 'finished', 'finished', 'finished'],
  ['untouched', 'finished', 'finished', 'finished'],
];

/** The manager's other store has handed its opening on to the managers today. */
const SECOND_STORE: Progress[] = ['in revision', 'untouched', 'untouched', 'untouched'];

const PROGRESS: Progress[] = [
  'untouched',
  'half',
  'half',
  'in revision',
  'in revision',
  'finished',
];

function getProgress({ id }: Store, daysAgo: number, random: Random): Progress[] {
  if (id === 'B031') return MAIN_STORE[daysAgo] as Progress[];
  if (id === 'B034' && daysAgo === 0) return SECOND_STORE;
  return checklists.map(({ type }) =>
    // Nobody has closed a store by noon.
    daysAgo === 0 && type === 'CLOSE' ? 'untouched' : random.pick(PROGRESS),
  );
}

interface SeedContext {
  world: World;
  store: Store;
  random: Random;
  /** When the first answer was given. */
  startedAt: Date;
}

function createResolution(
  { world, store, random, startedAt }: SeedContext,
  daily: Daily,
  index: number,
): Resolution {
  const item = daily.categories.flatMap(({ items }) => items)[index];
  const answer: AnswerText = random.chance(0.75) ? 'Sim' : random.chance(0.7) ? 'Não' : 'N/A';
  const hasField = (type: string) => item?.fields?.some((field) => field.type === type);
  const answeredAt = minutesBefore(startedAt, -3 * index).toISOString();
  const image = `checklist/${store.id}/${daily._id}-${item?.id}.png`;
  const hasPhoto = hasField('photo') && store.id === 'B031';
  if (hasPhoto) storeShelfPhoto(world, image, random);
  return {
    id: item?.id ?? '',
    answers: [answer],
    images: hasPhoto ? [image] : [],
    ...(hasField('textArea') && { observation: random.pick(NOTES[answer]) }),
    state: answeredState(daily.type),
    store: store.id,
    author: STAFF[index % STAFF.length] as string,
    createdAt: answeredAt,
    updatedAt: answeredAt,
  };
}

export function seedDailies(world: World, store: Store, day: string, daysAgo: number): Daily[] {
  const random = createRandom(`checklists ${store.id} ${daysAgo}`);
  const progress = getProgress(store, daysAgo, random);
  const startOfDay = startOfStoreDay(new Date(`${day}T12:00:00.000Z`));
  return checklists.map((kind, index) => {
    const stage = progress[index] ?? 'untouched';
    const total = kind.categories.reduce((sum, { items }) => sum + items.length, 0);
    const daily: Daily = {
      ...kind,
      _id: `${store.id}-${day.replaceAll('-', '')}-${index + 1}`.toLowerCase(),
      __v: 0,
      store: store.id,
      state: STATES[stage],
      // The text has to begin with the store's date: `dailies.ts` reads the day from it.
      createdAt: `${day}T08:00:00.000Z`,
      total,
      completed: 0,
      pending: total,
      canNotFinish: [], // the logins to whom it isn't offered
      resolutions: [],
    };
    const hour = kind.type === 'CLOSE' ? 20 : 6;
    const context = { world, store, random, startedAt: minutesBefore(startOfDay, -60 * hour) };
    const answered = stage === 'untouched' ? 0 : stage === 'half' ? Math.ceil(total / 2) : total;
    const resolutions = Array.from({ length: answered }, (_, item) =>
      createResolution(context, daily, item),
    );
    return { ...daily, resolutions, completed: answered, pending: total - answered };
  });
}

/** The service has no older checklists. */
export const RETENTION_DAYS = MAIN_STORE.length;
export const today = (world: World) => storeDay(world.clock.now());
