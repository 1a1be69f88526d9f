import { type FormSubject, formDrafts } from '../drafts/form-drafts';

/** How a tool keeps what a store prepares before it is sent. */
export interface WorkItems<Work, Item> {
  itemsOf(work: Work): Item[];
  withItems(work: Work, items: Item[]): Work;
  /** Tells the products apart; several items may be of one. */
  keyOf(item: Item): string;
}

/** A piece of work that somebody edits. Lies on the device. */
export interface OpenWork<Work> {
  work: Work;
  /** The same work as it stood in the list when it was opened. Missing if it was never saved. */
  saved?: Work;
}

type Identified = { id: number };

const isEqual = (a: unknown, b: unknown) => JSON.stringify(a) === JSON.stringify(b);

/** The open work, kept for the case that the app ends, unless it is unchanged since it was saved. */
export const openWorkDrafts: typeof formDrafts = {
  ...formDrafts,
  save(id, open, blank) {
    const { work, saved } = (open ?? {}) as Partial<OpenWork<unknown>>;
    // Saving `blank` removes the draft.
    return formDrafts.save(id, isEqual(work, saved) ? blank : open, blank);
  },
};

/** Closes a piece of work for all users of this phone: it was sent or deleted, and must not come back. */
export const closeForEveryone = (tool: FormSubject, { id }: Identified): Promise<void> =>
  formDrafts.removeForEveryone(tool, (kept) => (kept as OpenWork<Identified>).work.id === id);

/**
 * Puts the work that lay open when the app ended back into the list, unless colleagues have sent or deleted it since.
 * If they have changed it, only products that they left alone take over the changes made here.
 */
export function mergeOpenWork<Work extends Identified, Item>(
  works: Work[],
  { work: mine, saved: base }: OpenWork<Work>,
  { itemsOf, withItems, keyOf }: WorkItems<Work, Item>,
): Work[] {
  const theirs = works.find(({ id }) => id === mine.id);
  if (!theirs) return base ? works : [...works, mine];
  /** Whether the product of this item was changed here, and by nobody else. */
  function isMine(item: Item): boolean {
    const of = (work?: Work) =>
      work ? itemsOf(work).filter((other) => keyOf(other) === keyOf(item)) : [];
    return !isEqual(of(mine), of(base)) && isEqual(of(theirs), of(base));
  }
  const joined = isEqual(theirs, base)
    ? mine
    : withItems(theirs, [
        ...itemsOf(theirs).filter((item) => !isMine(item)),
        ...itemsOf(mine).filter(isMine),
      ]);
  return works.map((other) => (other === theirs ? joined : other));
}
