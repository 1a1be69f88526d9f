import { expect, test } from 'vitest';
import { atStoreTime, checklist } from '../../../testing/checklists';
import type { Daily } from '../../daily';
import { menuItems } from './menu-items';

const HOURS = { hojeInicio: '07:00', hojeFim: '22:00' };
const closed = (hour: string) => ({ subLabel: `Disponivel às ${hour} hrs`, disabled: true });

test.each<{ hour: string; what: string; more: Partial<Daily>; expected: object }>([
  {
    hour: '04:59',
    what: 'the opening',
    more: {},
    expected: { title: 'Abertura de Loja', ...closed('05:00') },
  },
  {
    hour: '05:00',
    what: 'the opening',
    more: {},
    expected: { subLabel: 'Por começar', taskCounter: 4, disabled: false },
  },
  {
    hour: '08:59',
    what: 'a begun opening',
    more: { completed: 1, pending: 3 },
    expected: { subLabel: 'Em progresso', taskCounter: 3 },
  },
  {
    hour: '08:59',
    what: 'an opening with all answers',
    more: { completed: 4, pending: 0 },
    expected: { taskCounter: undefined },
  },
  { hour: '09:00', what: 'the opening', more: {}, expected: closed('05:00') },
  {
    hour: '18:59',
    what: 'the closing',
    more: { type: 'CLOSE' },
    expected: { title: 'Fechamento de Loja', ...closed('19:00') },
  },
  {
    hour: '23:59',
    what: 'the closing',
    more: { type: 'CLOSE' },
    expected: { subLabel: 'Por começar', disabled: false },
  },
  {
    hour: '03:00',
    what: 'a generic checklist',
    more: { type: 'CUSTOM', name: 'Limpeza' },
    expected: { title: 'Limpeza', subLabel: '', taskCounter: 4, disabled: false },
  },
])('the card of $what at $hour', ({ hour, more, expected }) => {
  atStoreTime(hour);
  expect(menuItems([checklist(more)], HOURS)).toEqual([expect.objectContaining(expected)]);
});

test('while the store’s hours are unknown, only generic checklists can be opened', () => {
  const all = [checklist(), checklist({ type: 'CUSTOM', name: 'Limpeza' })];
  expect(menuItems(all).map(({ disabled, subLabel }) => [disabled, subLabel])).toEqual([
    [true, 'O horário da loja não está disponível'],
    [false, ''],
  ]);
});

test('finished checklists and those without a kind are not offered', () => {
  const odd = checklist({ type: undefined as never });
  expect(
    menuItems([checklist({ state: 'REVISION' }), checklist({ state: 'FINISHED' }), odd]),
  ).toEqual([]);
});
