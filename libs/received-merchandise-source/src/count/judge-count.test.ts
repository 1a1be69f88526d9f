import { expect, test } from 'vitest';
import { aLine } from '../../testing/a-line';
import type { CountedItem, EntryType, Pass } from './counted-item';
import { judgeCount, type OfferedAnswers } from './judge-count';

const lines = {
  pack: { unit: 'FD', invoiced: '2.000', pack: '12' },
  piece: { unit: 'UN', invoiced: '24.000', pack: '1' },
  weight: { unit: 'KG', invoiced: '10.500', pack: '1' },
  unknownPack: { unit: 'FD', invoiced: '2.000', pack: '0' },
};

/** What the user is asked; nothing when the count fits. The subtitle may be a part of what is shown. */
type Asked = { title: string; subtitle: string; offeredAnswers: OfferedAnswers } | undefined;

const divergence = (subtitle: string, offeredAnswers: OfferedAnswers): Asked => ({
  title: 'Há divergência nas quantidades da coleta',
  subtitle,
  offeredAnswers,
});
const below = (offeredAnswers: OfferedAnswers) => divergence('contagem é menor', offeredAnswers);
const above = (offeredAnswers: OfferedAnswers) => divergence('contagem é maior', offeredAnswers);
const invalid: Asked = {
  title: 'Quantidade Inválida',
  subtitle: 'múltiplo da unidade da caixa',
  offeredAnswers: 'recount',
};
const total = (text: string, subtitle = 'É menor'): Asked => ({
  title: `A quantidade total  ${text}`,
  subtitle,
  offeredAnswers: 'confirm or cancel',
});
const mayContinue = 'recount or continue';

// The same count can lead to another question in another pass.
const always = (asked: Asked): Record<Pass, Asked> => ({
  first: asked,
  'first again': asked,
  recount: asked,
});
const fits = always(undefined);
const onlyFirst = (asked: Asked) => ({ ...fits, first: asked });
const untilRecount = (asked: Asked, recount: Asked) => ({ ...always(asked), recount });

interface Case {
  line: keyof typeof lines;
  typeCode: EntryType;
  /** What was counted of the product before. */
  before?: string;
  counted: number;
  asked: Record<Pass, Asked>;
}

/**
 * `counted` includes what was counted before. It is in pieces, unless the bar code of a whole pack (`dun14`) was read.
 */
const cases: Case[] = [
  { line: 'pack', typeCode: 'ean', counted: 24, asked: fits },
  { line: 'pack', typeCode: 'sku', counted: 12, asked: always(below(mayContinue)) },
  { line: 'pack', typeCode: 'ean', counted: 3, asked: always(below(mayContinue)) },
  { line: 'pack', typeCode: 'ean', counted: 36, asked: always(above('recount')) },
  { line: 'pack', typeCode: 'sku', counted: 5, asked: always(invalid) },
  { line: 'pack', typeCode: 'ean', counted: 0, asked: fits },
  { line: 'pack', typeCode: 'ean', before: '12', counted: 24, asked: fits },
  { line: 'pack', typeCode: 'ean', before: '12', counted: 18, asked: always(invalid) },
  // Nothing typed: the total is what was counted before.
  { line: 'pack', typeCode: 'ean', before: '12', counted: 0, asked: always(total('12 UN')) },
  {
    line: 'pack',
    typeCode: 'ean',
    before: '24',
    counted: 0,
    asked: always(total('24 UN', 'É igual')),
  },
  { line: 'unknownPack', typeCode: 'ean', counted: 2, asked: always(invalid) },
  { line: 'pack', typeCode: 'dun14', counted: 2, asked: fits },
  { line: 'pack', typeCode: 'dun14', counted: 1, asked: onlyFirst(below(mayContinue)) },
  { line: 'pack', typeCode: 'dun14', counted: 3, asked: always(above('recount')) },
  {
    line: 'pack',
    typeCode: 'dun14',
    before: '1',
    counted: 2,
    asked: untilRecount(
      total('1 FD contagem + 1 FD acrescentado', 'É igual'),
      total('2 FD', 'É igual'),
    ),
  },
  { line: 'piece', typeCode: 'ean', counted: 24, asked: fits },
  { line: 'piece', typeCode: 'sku', counted: 20, asked: onlyFirst(below(mayContinue)) },
  { line: 'piece', typeCode: 'ean', counted: 30, asked: always(above('recount')) },
  { line: 'piece', typeCode: 'ean', before: '10', counted: 30, asked: always(above('recount')) },
  {
    line: 'piece',
    typeCode: 'ean',
    before: '10',
    counted: 15,
    asked: untilRecount(total('10 UN contagem + 5 UN acrescentada'), total('15 UN')),
  },
  { line: 'piece', typeCode: 'ean', before: '10', counted: 0, asked: always(total('10 UN')) },
  { line: 'weight', typeCode: 'ean', counted: 10.5, asked: fits },
  { line: 'weight', typeCode: 'ean', counted: 9, asked: onlyFirst(below(mayContinue)) },
  { line: 'weight', typeCode: 'ean', counted: 11, asked: onlyFirst(above(mayContinue)) },
  {
    line: 'weight',
    typeCode: 'ean',
    before: '2.5',
    counted: 2.8,
    asked: untilRecount(
      total('2,5 KG contagem + 0,300 KG acrescentada'),
      total('2,8 KG', 'O total inclui 2,5 KG contados antes.'),
    ),
  },
  {
    line: 'weight',
    typeCode: 'sku',
    before: '10.5',
    counted: 11,
    asked: untilRecount(
      total('10,5 KG contagem + 0,500 KG acrescentada', 'É maior'),
      total('11 KG', 'É maior'),
    ),
  },
];

const passes: Pass[] = ['first', 'first again', 'recount'];

test.each(
  cases.flatMap(({ asked, ...row }) =>
    passes.map((pass) => ({ ...row, pass, asked: asked[pass] })),
  ),
)('a $line line, read by $typeCode in the pass $pass: $counted counted, before $before', (row) => {
  const { line, typeCode, before, counted, pass, asked } = row;
  const question = judgeCount({
    ...aLine(lines[line]),
    entry: { typeCode },
    total: counted,
    previous: before ? ({ countedItemQuantity: before } as CountedItem) : undefined,
    pass,
  });
  expect(question).toEqual(
    asked && { ...asked, subtitle: expect.stringContaining(asked.subtitle) },
  );
});

test('the user is asked before pieces are added to an earlier count that has just arrived', () => {
  const judge = (isPreviousUnseen: boolean, pass: Pass) =>
    judgeCount({
      ...aLine(lines.pack),
      entry: { typeCode: 'ean' },
      total: 24,
      previous: { countedItemQuantity: '12' } as CountedItem,
      isPreviousUnseen,
      pass,
    });
  expect(judge(true, 'first')?.title).toContain('12 UN contagem + 12 UN acrescentada');
  expect(judge(false, 'first')).toBeUndefined();
  // In the recount the new count replaces the earlier one.
  expect(judge(true, 'recount')).toBeUndefined();
});

test('the question about recounted pieces doesn’t mention the earlier count', () => {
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
