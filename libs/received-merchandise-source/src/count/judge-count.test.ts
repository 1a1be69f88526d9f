import { expect, test } from 'vitest';
import { aLine } from '../../testing/a-line';
import type { CountedItem, EntryType, Pass } from './counted-item';
import { judgeCount } from './judge-count';

const lines = {
  pack: { unit: 'FD', invoiced: '2.000', pack: '12' },
  piece: { unit: 'UN', invoiced: '24.000', pack: '1' },
  weight: { unit: 'KG', invoiced: '10.500', pack: '1' },
  unknownPack: { unit: 'FD', invoiced: '2.000', pack: '0' },
};

const DIVERGENCE = 'Há divergência nas quantidades da coleta';
const below = (group: number) => [DIVERGENCE, 'contagem é menor', group];
const above = (group: number) => [DIVERGENCE, 'contagem é maior', group];
const invalid = ['Quantidade Inválida', 'múltiplo da unidade da caixa', 3];
const total = (text: string, isOver = false) => [
  `A quantidade total  ${text}`,
  isOver ? 'É maior' : 'É menor',
  2,
];
const fits = undefined;

type Outcome = (string | number)[] | undefined;

/** One outcome for all passes, or one each for the first, the first again and the recount. */
const cases: [keyof typeof lines, EntryType, string | undefined, number, Outcome[]][] = [
  ['pack', 'ean', undefined, 24, [fits]],
  ['pack', 'sku', undefined, 12, [below(0)]],
  ['pack', 'ean', undefined, 3, [below(0)]],
  ['pack', 'ean', undefined, 36, [above(3)]],
  ['pack', 'sku', undefined, 5, [invalid]],
  ['pack', 'ean', undefined, 0, [fits]],
  ['pack', 'ean', '12', 24, [fits]],
  ['pack', 'ean', '12', 18, [invalid]],
  ['unknownPack', 'ean', undefined, 2, [invalid]],
  ['pack', 'dun14', undefined, 2, [fits]],
  ['pack', 'dun14', undefined, 1, [below(0), fits, fits]],
  ['pack', 'dun14', undefined, 3, [above(3)]],
  [
    'pack',
    'dun14',
    '1',
    2,
    [
      total('1 FD contagem + 1 FD acrescentado'),
      total('1 FD contagem + 1 FD acrescentado'),
      total('2 FD'),
    ],
  ],
  ['piece', 'ean', undefined, 24, [fits]],
  ['piece', 'sku', undefined, 20, [below(0), fits, fits]],
  ['piece', 'ean', undefined, 30, [above(3)]],
  ['piece', 'ean', '10', 30, [above(3)]],
  [
    'piece',
    'ean',
    '10',
    15,
    [
      total('10 UN contagem + 5 UN acrescentada'),
      total('10 UN contagem + 5 UN acrescentada'),
      total('15 UN'),
    ],
  ],
  ['piece', 'ean', '10', 0, [total('10 UN')]],
  ['weight', 'ean', undefined, 10.5, [fits]],
  ['weight', 'ean', undefined, 9, [below(0), fits, fits]],
  ['weight', 'ean', undefined, 11, [above(0), fits, fits]],
  [
    'weight',
    'ean',
    '2.5',
    2.8,
    [
      total('2,5 KG contagem + 0,300 KG acrescentada'),
      total('2,5 KG contagem + 0,300 KG acrescentada'),
      total('2,8 KG'),
    ],
  ],
  [
    'weight',
    'sku',
    '10.5',
    11,
    [
      total('10,5 KG contagem + 0,500 KG acrescentada', true),
      total('10,5 KG contagem + 0,500 KG acrescentada', true),
      total('11 KG', true),
    ],
  ],
];

const passes: Pass[] = [1, 2, 4];

test.each(
  cases.flatMap(([line, typeCode, before, counted, outcomes]) =>
    passes.map((pass, i) => ({
      line,
      typeCode,
      before,
      counted,
      pass,
      outcome: outcomes.length > 1 ? outcomes[i] : outcomes[0],
    })),
  ),
)('$line by $typeCode, $before and then $counted, pass $pass', (row) => {
  const { line, typeCode, before, counted, pass, outcome } = row;
  const question = judgeCount({
    ...aLine(lines[line]),
    entry: { typeCode },
    total: counted,
    previous: before ? ({ countedItemQuantity: before } as CountedItem) : undefined,
    pass,
  });
  if (!outcome) return expect(question).toBeUndefined();
  const [title, subtitle, group] = outcome;
  expect(question).toEqual({ title, subtitle: expect.stringContaining(String(subtitle)), group });
});
