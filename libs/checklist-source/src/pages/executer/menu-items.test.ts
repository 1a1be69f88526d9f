import { expect, test } from 'vitest';
import { atStoreTime, checklist } from '../../../testing/checklists';
import type { Daily } from '../../daily';
import { menuItems } from './menu-items';

const HOURS = { hojeInicio: '07:00', hojeFim: '22:00' };
const closed = (hour: string) => ({ subLabel: `Disponivel às ${hour} hrs`, disabled: true });

test.each<[string, string, Partial<Daily>, object]>([
  ['04:59', 'the opening', {}, { title: 'Abertura de Loja', ...closed('05:00') }],
  ['05:00', 'the opening', {}, { subLabel: 'Por começar', taskCounter: 4, disabled: false }],
  [
    '08:59',
    'a begun opening',
    { completed: 1, pending: 3 },
    { subLabel: 'Em progresso', taskCounter: 3 },
  ],
  [
    '08:59',
    'an opening that waits for its end',
    { completed: 4, pending: 0 },
    { taskCounter: undefined },
  ],
  ['09:00', 'the opening', {}, closed('05:00')],
  ['18:59', 'the closing', { type: 'CLOSE' }, { title: 'Fechamento de Loja', ...closed('19:00') }],
  ['23:59', 'the closing', { type: 'CLOSE' }, { subLabel: 'Por começar', disabled: false }],
  [
    '03:00',
    'a generic one',
    { type: 'CUSTOM', name: 'Limpeza' },
    { title: 'Limpeza', subLabel: '', taskCounter: 4, disabled: false },
  ],
])('at %s %s', (hour, _, more, expected) => {
  atStoreTime(hour);
  expect(menuItems([checklist(more)], HOURS)).toEqual([expect.objectContaining(expected)]);
});

test('without the hours of the store only generic checklists open', () => {
  const all = [checklist(), checklist({ type: 'CUSTOM', name: 'Limpeza' })];
  expect(menuItems(all).map(({ disabled, subLabel }) => [disabled, subLabel])).toEqual([
    [true, 'O horário da loja não está disponível'],
    [false, ''],
  ]);
});

test('what was handed on, or has no kind, is not offered', () => {
  const odd = checklist({ type: undefined as never });
  expect(
    menuItems([checklist({ state: 'REVISION' }), checklist({ state: 'FINISHED' }), odd]),
  ).toEqual([]);
});
