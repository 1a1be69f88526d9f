import { latest, notify } from '@mobile/feature-kit';
import { useEffect, useState } from 'react';
import type { ListSource, Subject } from './list-source';

export interface ProductList<Row> {
  rows: Row[];
  /** Nothing before the product's list was first asked for. */
  outcome?: 'loading' | 'found' | 'none' | 'failed';
  /** On the overlay while it loads. */
  wait: string;
  empty?: ListSource<Row>['empty'];
  /** Asks for the list unless it is there already. */
  load(): Promise<void>;
}

interface Held<Row> {
  /** The product and store that the rows belong to. */
  of?: string;
  rows: Row[];
  outcome?: ProductList<Row>['outcome'];
}

const NOTHING = { rows: [] };

/** A list of the product on screen. That of another product never shows, however late it comes. */
export function useProductList<Row>(
  source: ListSource<Row>,
  subject: Subject | undefined,
): ProductList<Row> {
  const [held, setHeld] = useState<Held<Row>>(NOTHING);
  const key = subject && `${subject.store.id} ${subject.storeCode} ${subject.sku}`;
  const own: Held<Row> = held.of === key ? held : NOTHING;

  const [ask] = useState(() =>
    latest(async (isNewest, asked: Subject, of?: string) => {
      setHeld({ of, rows: [], outcome: 'loading' });
      try {
        const rows = await source.load(asked);
        if (!isNewest()) return;
        setHeld({ of, rows, outcome: rows.length ? 'found' : 'none' });
        if (!rows.length && source.none) notify('warning', source.none(asked));
      } catch {
        if (!isNewest()) return;
        setHeld({ of, rows: [], outcome: 'failed' });
        notify('error', source.failed);
      }
    }),
  );

  useEffect(() => {
    if (!key) return;
    return () => {
      ask.drop();
      setHeld((now): Held<Row> => (now.outcome === 'loading' ? NOTHING : now));
    };
  }, [key, ask]);

  return {
    rows: own.rows,
    outcome: own.outcome,
    wait: source.wait,
    empty: source.empty,
    async load() {
      if (subject && (source.isAlwaysAsked || own.outcome !== 'found')) await ask(subject, key);
    },
  };
}
