import { StoreClient } from '@mobile/ondra-br-common-components';
import { expect, test, vi } from 'vitest';
import { to } from '../../../platform/testing/to';
import { answer, atStoreTime, checklist } from '../../testing/checklists';
import type { DailyState, DailyStatistics } from '../daily';
import { getUserlist } from '../get-user-list';
import { getActiveHour } from './get-active-hour';
import { getChecklistValidHour } from './get-checklist-valid-hour';
import { getDailyState } from './get-daily-state';

type Hours = [first: string, last: string] | [];

test.each<[string | undefined, 'OPEN' | 'CLOSE', string[], opens: Hours, works: Hours]>([
  ['07:00', 'OPEN', ['05:00', '09:00'], ['05:00', '08:59'], ['05:00', '09:00']],
  ['06:30', 'OPEN', ['04:30', '08:30'], ['04:30', '08:29'], ['04:30', '08:30']],
  ['22:00', 'CLOSE', ['19:00', '23:59'], ['19:00', '23:59'], ['19:00', '23:59']],
  ['21:30', 'CLOSE', ['18:30', '23:59'], ['18:30', '23:59'], ['18:30', '23:59']],
  ['23:00', 'CLOSE', ['20:00', '23:59'], ['20:00', '23:59'], ['20:00', '23:59']],
  [undefined, 'CLOSE', [], [], []],
  ['', 'OPEN', [], [], []],
])('%s, %s', (activeHour, type, window, opens, works) => {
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
});

test.each<[string, DailyState, manager: boolean, canDo: boolean]>([
  ['2026-03-02', 'REVISION', false, true],
  ['2026-03-03', 'REVISION', false, false],
  ['2026-03-03', 'REVISION', true, true],
  ['2026-03-02', 'FINISHED', true, false],
  ['2026-03-03', 'STARTING', true, false],
])('on %s, in %s, seen by its manager: %s', (day, state, isManager, canDo) => {
  atStoreTime('07:00', day);
  const { createdAt } = checklist();
  const seen = { activeHour: '07:00', type: 'OPEN', createdAt, state, isManager };
  expect(getActiveHour(seen)).toMatchObject({ active: true, canDo });
});

const HOURS = { hojeInicio: '07:00', hojeFim: '22:00' };

test.each<[string, string, DailyState, boolean, string]>([
  ['04:30', '2026-03-02', 'STARTING', false, 'awaiting'],
  ['06:00', '2026-03-02', 'STARTING', false, 'started'],
  ['06:00', '2026-03-02', 'STARTING', true, 'progress'],
  ['10:00', '2026-03-02', 'STARTING', true, 'not-finish'],
  ['10:00', '2026-03-02', 'STARTING', false, 'not-started'],
  ['10:00', '2026-03-02', 'REVISION', true, 'revision'],
  ['10:00', '2026-03-02', 'FINISHED', true, 'finish'],
  ['10:00', '2026-03-03', 'STARTING', true, 'not-finish'],
  ['10:00', '2026-03-03', 'STARTING', false, 'not-started'],
])(
  'an opening at %s on %s, %s, answered: %s, is %s',
  async (hour, day, state, hasStatistics, expected) => {
    atStoreTime(hour, day);
    const entry: DailyStatistics = { ...checklist({ state }), hasStatistics };
    expect((await getDailyState(to, entry, HOURS)).stateParsed).toBe(expected);
  },
);

test('a store that is not at hand is looked up, and may not be found', async () => {
  atStoreTime('04:30');
  const found = vi.spyOn(StoreClient, 'getStoreByID').mockResolvedValueOnce(HOURS);
  expect((await getDailyState(to, checklist())).stateParsed).toBe('awaiting');
  expect(found).toHaveBeenCalledWith('B031');
  found.mockResolvedValueOnce({});
  expect((await getDailyState(to, checklist())).stateParsed).toBe('started');
});

test('who answered is listed once, by who saved last, with the first and the last time', () => {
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
