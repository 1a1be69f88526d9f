import { notify, useLookUp } from '@mobile/feature-kit';
import { useEffect, useRef, useState } from 'react';
import type { ListSource, Subject } from './list-source';

interface Answer<Row> {
  rows: Row[];
  /** Nothing before the product's list was first asked for. */
  outcome?: 'found' | 'none' | 'failed';
}

export interface ProductList<Row> extends Answer<Row> {
  /** There is nothing to show yet. */
  isComing: boolean;
  empty?: ListSource<Row>['empty'];
  /** Asks for the list unless it is there already. The user is told when there is none. */
  load(): Promise<void>;
  /** One more, at once. A list that was never asked for has it when it is. */
  add(row: Row): void;
}

interface Held<Row> extends Answer<Row> {
  /** The product and store that the rows belong to, and the visit. */
  of?: string;
}

const NOTHING = { rows: [] };

/** A list of the product on screen. That of another product never shows, however late it comes. */
export function useProductList<Row>(
  source: ListSource<Row>,
  subject: Subject | undefined,
): ProductList<Row> {
  const [held, setHeld] = useState<Held<Row>>(NOTHING);
  const [isAsked, setAsked] = useState(false);
  const key = subject && `${subject.visit} ${subject.store.id} ${subject.storeCode} ${subject.sku}`;
  const { rows, outcome }: Held<Row> = held.of === key ? held : NOTHING;
  const now = useRef(held);
  now.current = held;

  const ask = useLookUp(async ({ from, isNewest, isRenewal }, asked: Subject, of?: string) => {
    if (!isRenewal) setAsked(true);
    const answer = await source.load(from, asked).then(
      (found): Answer<Row> => ({ rows: found, outcome: found.length ? 'found' : 'none' }),
      (): Answer<Row> => ({ rows: [], outcome: 'failed' }),
    );
    if (!isNewest()) return;
    setAsked(false);
    // What is there stays.
    const isKept = isRenewal || (now.current.of === of && now.current.outcome === 'found');
    if (answer.outcome !== 'failed' || !isKept) setHeld({ of, ...answer });
    if (isRenewal) return;
    if (answer.outcome === 'failed') notify('error', source.failed);
    if (answer.outcome === 'none' && source.none) notify('warning', source.none(asked));
  });

  // Who has left the product waits for its lists no longer.
  useEffect(() => {
    if (!key) return;
    return () => {
      ask.drop();
      setAsked(false);
    };
  }, [key, ask]);

  return {
    rows,
    outcome,
    isComing: isAsked && outcome !== 'found',
    empty: source.empty,
    async load() {
      if (subject && (source.isAlwaysAsked || outcome !== 'found')) await ask(subject, key);
    },
    add(row) {
      if (outcome) setHeld({ of: key, rows: [row, ...rows], outcome: 'found' });
    },
  };
}
