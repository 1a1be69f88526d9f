import { initialTaskFilter } from '@mobile/ondra-br-common-components';
import { expect, test } from 'vitest';
import { countOptions } from '../rules/filter-tasks';
import { canApply, canClear, type ListView } from './filter-buttons';

const options = { brand: [{ label: 'Nina', value: 'NINA' }] };

const view = (order: string | undefined, filter: object = {}): ListView => {
  const whole = { ...initialTaskFilter, ...filter };
  return { order, filter: whole, counts: countOptions(whole, options) };
};

const plain = view('divergenceFirst');
const ordered = view('createdDesc');
const nina = { brand: ['NINA'] };

test.each<[string, ListView, ListView, string]>([
  ['nothing was touched', plain, plain, ''],
  ['another order is chosen', plain, ordered, 'apply clear'],
  ['another order is applied', ordered, ordered, 'clear'],
  ['the usual order is chosen again', ordered, plain, 'apply'],
  ['a brand is chosen', plain, view('divergenceFirst', nina), 'apply'],
  ['a brand and an order are chosen', plain, view('createdDesc', nina), 'apply'],
  ['a brand is applied', view('divergenceFirst', nina), view('divergenceFirst', nina), 'clear'],
  ['a brand is given up', view('divergenceFirst', nina), plain, 'apply clear'],
  ['the days were emptied', plain, view('divergenceFirst', { dateBrigade: undefined }), 'apply'],
  ['products that expire today', plain, view('divergenceFirst', { dateValidity: ['0'] }), 'apply'],
  ['any expiry, after no choice', plain, view('divergenceFirst', { dateValidity: [] }), 'apply'],
])('%s', (_, applied, chosen, enabled) => {
  const buttons = [
    canApply(applied, chosen) && 'apply',
    canClear(applied, chosen, 'divergenceFirst') && 'clear',
  ];
  expect(buttons.filter(Boolean).join(' ')).toBe(enabled);
});
