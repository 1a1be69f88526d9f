import { StoreClient } from '@mobile/ondra-br-common-components';
import { expect, test, vi } from 'vitest';
import { withPermit } from '../../../platform/testing/with-permit';
import { answer, atStoreTime, checklist } from '../../testing/checklists';
import type { DailyState, DailyStatistics } from '../daily';
import { getUserlist } from '../get-user-list';
import { getActiveHour } from './get-active-hour';
import { getChecklistValidHour } from './get-checklist-valid-hour';
import { getDailyState } from './get-daily-state';

type Span = [first: string, last: string] | [];

test.each<{
  /** When the store opens or closes. */
  activeHour?: string;
  type: 'OPEN' | 'CLOSE';
  /** The hours that the screens name. */
  window: Span;
  /** The first and the last minute of the day at which the checklist is offered. */
  opens: Span;
  /** The first and the last minute at which it may be answered. */
  works: Span;
}>([
  {
    activeHour: '07:00',
    type: 'OPEN',
    window: ['05:00', '09:00'],
    opens: ['05:00', '08:59'],
    works: ['05:00', '09:00'],
  },
  {
    activeHour: '06:30',
    type: 'OPEN',
    window: ['04:30', '08:30'],
    opens: ['04:30', '08:29'],
    works: ['04:30', '08:30'],
  },
  {
    activeHour: '22:00',
    type: 'CLOSE',
    window: ['19:00', '23:59'],
    opens: ['19:00', '23:59'],
    works: ['19:00', '23:59'],
  },
  {
    activeHour: '21:30',
    type: 'CLOSE',
    window: ['18:30', '23:59'],
    opens: ['18:30', '23:59'],
    works: ['18:30', '23:59'],
  },
  {
    activeHour: '23:00',
    type: 'CLOSE',
    window: ['20:00', '23:59'],
    opens: ['20:00', '23:59'],
    works: ['20:00', '23:59'],
  },
  { type: 'CLOSE', window: [], opens: [], works: [] },
  { activeHour: '', type: 'OPEN', window: [], opens: [], works: [] },
])(
  'the hours of a checklist of type $type when the store’s own hour is $activeHour',
  (expected) => {
    const { activeHour, type, window, opens, works } = expected;
    const { createdAt, state } = checklist();
    const hours: Record<'opens' | 'works', string[]> = { opens: [], works: [] };
    for (let minute = 0; minute < 24 * 60; minute++) {
      const hour = `${String(Math.floor(minute / 60)).padStart(2, '0')}:${String(minute % 60).padStart(2, '0')}`;
      atStoreTime(hour);
      if (getChecklistValidHour(activeHour, type).isValid) hours.opens.push(hour);
      if (getActiveHour({ activeHour, type, createdAt, state }).canDo) hours.works.push(hour);
    }
    const ends = (list: string[]) => (list.length ? [list[0], list.at(-1)] : []);
    expect([ends(hours.opens), ends(hours.works)]).toEqual([opens, works]);
    const { init, finish } = getActiveHour({ activeHour, type });
    expect([init, finish].filter(Boolean)).toEqual(window);
  },
);

// Those who answer may only work on the checklist's own day. Managers may end a revision on any later day, too.
test.each<{ day: string; state: DailyState; isManager: boolean; canDo: boolean }>([
  { day: '2026-03-02', state: 'REVISION', isManager: false, canDo: true },
  { day: '2026-03-03', state: 'REVISION', isManager: false, canDo: false },
  { day: '2026-03-03', state: 'REVISION', isManager: true, canDo: true },
  { day: '2026-03-02', state: 'FINISHED', isManager: true, canDo: false },
  { day: '2026-03-03', state: 'STARTING', isManager: true, canDo: false },
])(
  'the opening of 2 March can be worked on: $canDo (on $day, $state, by a manager: $isManager)',
  (expected) => {
    const { day, state, isManager, canDo } = expected;
    atStoreTime('07:00', day);
    const { createdAt } = checklist();
    const type = 'OPEN' as const;
    const seen = { activeHour: '07:00', type, createdAt, state, isManager };
    expect(getActiveHour(seen)).toMatchObject({ active: true, canDo });
  },
);

const HOURS = { hojeInicio: '07:00', hojeFim: '22:00' };

interface ReviewCase {
  hour: string;
  /** The day on which the reviewer looks. Without it, this is the checklist's own day, 2 March. */
  day?: string;
  state: DailyState;
  hasStatistics?: boolean;
  expected: string;
}

// The opening can be answered from 05:00 to 09:00. `hasStatistics` says that somebody has answered something.
test.each<ReviewCase>([
  { hour: '04:30', state: 'STARTING', expected: 'awaiting' },
  { hour: '06:00', state: 'STARTING', expected: 'started' },
  { hour: '06:00', state: 'STARTING', hasStatistics: true, expected: 'progress' },
  { hour: '10:00', state: 'STARTING', hasStatistics: true, expected: 'not-started' },
  { hour: '10:00', state: 'STARTING', expected: 'not-started' },
  { hour: '10:00', state: 'REVISION', hasStatistics: true, expected: 'revision' },
  { hour: '10:00', state: 'FINISHED', hasStatistics: true, expected: 'finish' },
  {
    hour: '10:00',
    day: '2026-03-03',
    state: 'STARTING',
    hasStatistics: true,
    expected: 'not-finish',
  },
  { hour: '10:00', day: '2026-03-03', state: 'STARTING', expected: 'not-started' },
])(
  'at $hour, reviewers see an opening with the state $state as $expected',
  async ({ hour, day, state, hasStatistics = false, expected }) => {
    atStoreTime(hour, day);
    const entry: DailyStatistics = { ...checklist({ state }), hasStatistics };
    expect((await getDailyState(withPermit, entry, HOURS)).stateParsed).toBe(expected);
  },
);

test('the hours of an unknown store are looked up; if they can’t be found, the checklist is open', async () => {
  atStoreTime('04:30');
  const found = vi.spyOn(StoreClient, 'getStoreByID').mockResolvedValueOnce(HOURS);
  expect((await getDailyState(withPermit, checklist())).stateParsed).toBe('awaiting');
  expect(found).toHaveBeenCalledWith('B031');
  found.mockResolvedValueOnce({});
  expect((await getDailyState(withPermit, checklist())).stateParsed).toBe('started');
});

test('each answer counts for the user who saved it last, and each user is listed once, with the first and the last time', () => {
  const at = (time: string) => new Date(`2026-03-02T${time}`).toISOString();
  const by = (author: string, created: string, updated = created, editor?: string) =>
    answer(created, 0, { author, editor, createdAt: at(created), updatedAt: at(updated) });
  const nobody = { id: 'x', answers: [], createdAt: at('09:00') };
  const resolutions = [
    by('Ana Maria de Souza', '08:20'),
    by('Bruno', '08:10', '08:30'),
    nobody,
    by('Ana Maria de Souza', '08:05'),
    by('Bruno', '08:40', '08:50', 'Carla Dias'),
    { ...nobody, createdAt: undefined },
  ];
  expect(getUserlist({ resolutions })).toEqual([
    { user: '', hour: '' },
    { user: 'Ana Maria', hour: '08:05 - 08:20' },
    { user: 'Bruno', hour: '08:30' },
    { user: 'Carla Dias', hour: '08:50' },
    { user: '', hour: '09:00' },
  ]);
  expect(getUserlist()).toEqual([]);
});
