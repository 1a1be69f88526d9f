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
const filtered = view('divergenceFirst', nina);
const NONE = '';

interface Case {
  /** How the list is ordered and filtered now. If missing, it has its usual order and no filter. */
  applied?: ListView;
  /** What the user has chosen on the filter page. */
  chosen: ListView;
  /** The buttons that can be tapped: "Aplicar Filtros" (`apply`) and "Limpar" (`clear`). */
  enabled: string;
}

const CASES: Record<string, Case> = {
  'nothing is touched': { chosen: plain, enabled: NONE },
  'another order is chosen': { chosen: ordered, enabled: 'apply clear' },
  'another order is applied': { applied: ordered, chosen: ordered, enabled: 'clear' },
  'the usual order is chosen again': { applied: ordered, chosen: plain, enabled: 'apply' },
  'a brand is chosen': { chosen: filtered, enabled: 'apply' },
  'a brand and an order are chosen': { chosen: view('createdDesc', nina), enabled: 'apply' },
  'a brand is applied': { applied: filtered, chosen: filtered, enabled: 'clear' },
  'a brand is given up': { applied: filtered, chosen: plain, enabled: 'apply clear' },
  'the calendar is emptied': {
    chosen: view('divergenceFirst', { dateBrigade: undefined }),
    enabled: 'apply',
  },
  'products that expire today are chosen': {
    chosen: view('divergenceFirst', { dateValidity: ['0'] }),
    enabled: 'apply',
  },
  'the choice of days is emptied': {
    chosen: view('divergenceFirst', { dateValidity: [] }),
    enabled: 'apply',
  },
};

test.each(Object.entries(CASES))(
  'the right buttons can be tapped when %s',
  (_, { applied = plain, chosen, enabled }) => {
    const buttons = [
      canApply(applied, chosen) && 'apply',
      canClear(applied, chosen, 'divergenceFirst') && 'clear',
    ];
    expect(buttons.filter(Boolean).join(' ')).toBe(enabled);
  },
);
