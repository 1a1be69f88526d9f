import { notify, useLazyFetch } from '@mobile/feature-kit';
import { useEffect, useRef, useState } from 'react';
import type { ListSource, Subject } from './list-source';

interface Answer<Row> {
  rows: Row[];
  /** Nothing before the list was first asked for. */
  outcome?: 'found' | 'none' | 'failed';
}

export interface ProductList<Row> extends Answer<Row> {
  /** There is nothing to show yet. */
  isLoading: boolean;
  waiting: string;
  empty?: ListSource<Row>['empty'];
  /** Loads the list, unless it is there already. A notice tells the user when there are no rows. */
  load(): Promise<void>;
  /** Puts a new row on top at once. A list that wasn't loaded yet brings the row when it loads. */
  add(row: Row): void;
}

interface Held<Row> extends Answer<Row> {
  /** Whose rows they are: the visit, store and product. */
  of?: string;
}

const NOTHING = { rows: [] };

/** A list about the product on screen. Rows of another product never show, however late they come. */
export function useProductList<Row>(
  source: ListSource<Row>,
  subject: Subject | undefined,
): ProductList<Row> {
  const [held, setHeld] = useState<Held<Row>>(NOTHING);
  const [isAsked, setAsked] = useState(false);
  const key = subject && `${subject.visit} ${subject.store.id} ${subject.storeCode} ${subject.sku}`;
  const { rows, outcome }: Held<Row> = held.of === key ? held : NOTHING;
  const latest = useRef(held);
  latest.current = held;

  const ask = useLazyFetch(
    async ({ readFrom, isLatest, isBackground }, asked: Subject, of?: string) => {
      if (!isBackground) setAsked(true);
      const answer = await source.load(readFrom, asked).then(
        (found): Answer<Row> => ({ rows: found, outcome: found.length ? 'found' : 'none' }),
        (): Answer<Row> => ({ rows: [], outcome: 'failed' }),
      );
      if (!isLatest()) return;
      setAsked(false);
      // After a failure, the rows that are already there stay.
      const isKept =
        isBackground || (latest.current.of === of && latest.current.outcome === 'found');
      if (answer.outcome !== 'failed' || !isKept) setHeld({ of, ...answer });
      if (isBackground) return;
      if (answer.outcome === 'failed') notify('error', source.failed);
      if (answer.outcome === 'none' && source.none) notify('warning', source.none(asked));
    },
  );

  // When the product leaves the screen, nobody waits for its lists any more.
  useEffect(() => {
    if (!key) return;
    return () => {
      ask.cancel();
      setAsked(false);
    };
  }, [key, ask]);

  return {
    rows,
    outcome,
    isLoading: isAsked && outcome !== 'found',
    waiting: source.waiting,
    empty: source.empty,
    async load() {
      if (subject && (source.isAlwaysAsked || outcome !== 'found')) await ask(subject, key);
    },
    add(row) {
      if (outcome) setHeld({ of: key, rows: [row, ...rows], outcome: 'found' });
    },
  };
}
