import { expect, test } from 'vitest';
import { quantityToRecord, quantityToShow } from './collected-quantity';
import type { Pass } from './counted-item';

test.each<{
  typed: string;
  before: number;
  isWeighed: boolean;
  pass: Pass;
  shown: number;
  recorded: number;
}>([
  // What is typed is added to the count before. Only pieces in the recount are counted anew. While nothing is typed,
  // there is nothing to record, except for a weight in the recount.
  { typed: '', before: 0, isWeighed: false, pass: 'first', shown: 0, recorded: 0 },
  { typed: '', before: 10, isWeighed: false, pass: 'first', shown: 10, recorded: 0 },
  { typed: '5', before: 10, isWeighed: false, pass: 'first', shown: 15, recorded: 15 },
  { typed: '0', before: 10, isWeighed: false, pass: 'first again', shown: 10, recorded: 10 },
  { typed: '5', before: 10, isWeighed: false, pass: 'recount', shown: 5, recorded: 5 },
  { typed: '', before: 10, isWeighed: false, pass: 'recount', shown: 0, recorded: 0 },
  { typed: '0.2', before: 0.1, isWeighed: true, pass: 'first', shown: 0.3, recorded: 0.3 },
  { typed: '0.5', before: 2.5, isWeighed: true, pass: 'recount', shown: 3, recorded: 3 },
  { typed: '', before: 2.5, isWeighed: true, pass: 'recount', shown: 2.5, recorded: 2.5 },
])(
  '$typed typed after $before (by weight: $isWeighed), $pass: shows $shown, records $recorded',
  ({ shown, recorded, ...input }) => {
    expect([quantityToShow(input), quantityToRecord(input)]).toEqual([shown, recorded]);
  },
);
