import { expect, test } from 'vitest';
import { aLine } from '../../testing/a-line';
import type { CountedItem, EntryType, Pass } from './counted-item';
import { type Answers, judgeCount } from './judge-count';

const lines = {
  pack: { unit: 'FD', invoiced: '2.000', pack: '12' },
  piece: { unit: 'UN', invoiced: '24.000', pack: '1' },
  weight: { unit: 'KG', invoiced: '10.500', pack: '1' },
  unknownPack: { unit: 'FD', invoiced: '2.000', pack: '0' },
};

const DIVERGENCE = 'Há divergência nas quantidades da coleta';
const below = (answers: Answers) => [DIVERGENCE, 'contagem é menor', answers];
const above = (answers: Answers) => [DIVERGENCE, 'contagem é maior', answers];
const invalid = ['Quantidade Inválida', 'múltiplo da unidade da caixa', 'recount'];
const total = (text: string, isOver = false) => [
  `A quantidade total  ${text}`,
  isOver ? 'É maior' : 'É menor',
  'confirm or cancel',
];
const fits = undefined;
const mayContinue = 'recount or continue';

type Outcome = (string | number)[] | undefined;

/** One outcome for all passes, or one each for the first, the first again and the recount. */
const cases: [keyof typeof lines, EntryType, string | undefined, number, Outcome[]][] = [
  ['pack', 'ean', undefined, 24, [fits]],
  ['pack', 'sku', undefined, 12, [below(mayContinue)]],
  ['pack', 'ean', undefined, 3, [below(mayContinue)]],
  ['pack', 'ean', undefined, 36, [above('recount')]],
  ['pack', 'sku', undefined, 5, [invalid]],
  ['pack', 'ean', undefined, 0, [fits]],
  ['pack', 'ean', '12', 24, [fits]],
  ['pack', 'ean', '12', 18, [invalid]],
  ['unknownPack', 'ean', undefined, 2, [invalid]],
  ['pack', 'dun14', undefined, 2, [fits]],
  ['pack', 'dun14', undefined, 1, [below(mayContinue), fits, fits]],
  ['pack', 'dun14', undefined, 3, [above('recount')]],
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
  ['piece', 'sku', undefined, 20, [below(mayContinue), fits, fits]],
  ['piece', 'ean', undefined, 30, [above('recount')]],
  ['piece', 'ean', '10', 30, [above('recount')]],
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
  ['weight', 'ean', undefined, 9, [below(mayContinue), fits, fits]],
  ['weight', 'ean', undefined, 11, [above(mayContinue), fits, fits]],
  [
    'weight',
    'ean',
    '2.5',
    2.8,
    [
      total('2,5 KG contagem + 0,300 KG acrescentada'),
      total('2,5 KG contagem + 0,300 KG acrescentada'),
      ['A quantidade total  2,8 KG', 'O total inclui 2,5 KG contados antes.', 'confirm or cancel'],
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

const passes: Pass[] = ['first', 'first again', 'recount'];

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
)('$line by $typeCode, $before and then $counted, in the $pass', (row) => {
  const { line, typeCode, before, counted, pass, outcome } = row;
  const question = judgeCount({
    ...aLine(lines[line]),
    entry: { typeCode },
    total: counted,
    previous: before ? ({ countedItemQuantity: before } as CountedItem) : undefined,
    pass,
  });
  if (!outcome) return expect(question).toBeUndefined();
  const [title, subtitle, answers] = outcome;
  expect(question).toEqual({ title, subtitle: expect.stringContaining(String(subtitle)), answers });
});

test('pieces that fit only together with a count that came later are not added up unasked', () => {
  const judge = (isNews: boolean, pass: Pass) =>
    judgeCount({
      ...aLine(lines.pack),
      entry: { typeCode: 'ean' },
      total: 24,
      previous: { countedItemQuantity: '12' } as CountedItem,
      isNews,
      pass,
    });
  expect(judge(true, 'first')?.title).toContain('12 UN contagem + 12 UN acrescentada');
  expect(judge(false, 'first')).toBeUndefined();
  // There the new count replaces the other.
  expect(judge(true, 'recount')).toBeUndefined();
});

test('pieces that are counted anew are not said to hold those counted before', () => {
  const { item, product } = aLine(lines.weight);
  const question = judgeCount({
    item,
    product: { ...product, basicUnit: 'UN' },
    entry: { typeCode: 'ean' },
    total: 8,
    previous: { countedItemQuantity: '10' } as CountedItem,
    pass: 'recount',
  });
  expect(question?.title).toContain('8 UN');
  expect(question?.subtitle).not.toContain('inclui');
});
