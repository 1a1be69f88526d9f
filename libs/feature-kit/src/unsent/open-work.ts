import { type FormId, type FormSubject, formDrafts } from '../drafts/form-drafts';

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
  /** As the list had it when it was opened; nothing if it was never saved. */
  saved?: Work;
}

type Identified = { id: number };

const isEqual = (a: unknown, b: unknown) => JSON.stringify(a) === JSON.stringify(b);

/** Versions before this one kept the work alone. */
const readOpen = <Work>(kept: unknown) =>
  (kept && typeof kept === 'object' && !('work' in kept) ? { work: kept } : kept) as
    | OpenWork<Work>
    | undefined;

/** What lies open, for when the app ends. Who only looks at something saved has nothing to lose. */
export const openWorks: typeof formDrafts = {
  ...formDrafts,
  find: (id) => readOpen(formDrafts.find(id)),
  keep(id: FormId, open, blank) {
    const { work, saved } = readOpen(open) ?? {};
    return formDrafts.keep(id, isEqual(work, saved) ? blank : open, blank);
  },
};

/** What was sent or deleted must not come back, whoever has it open. */
export const endOpen = (subject: FormSubject, { id }: Identified): Promise<void> =>
  formDrafts.dropOfAll(subject, (kept) => readOpen<Identified>(kept)?.work.id === id);

/**
 * The list with what lay open when the app ended. Colleagues may have worked on the same since: what they saved stays,
 * but for the products that were changed here, and what is gone from the list is gone.
 */
export function withLeftOpen<Work extends Identified, Item>(
  works: Work[],
  { work, saved }: OpenWork<Work>,
  { itemsOf, withItems, keyOf }: WorkItems<Work, Item>,
): Work[] {
  const now = works.find(({ id }) => id === work.id);
  if (!now) return saved ? works : [...works, work];
  const of = (item: Item, work?: Work) =>
    work && itemsOf(work).filter((other) => keyOf(other) === keyOf(item));
  const isChanged = (item: Item) => !isEqual(of(item, work), of(item, saved) ?? []);
  const joined = isEqual(now, saved)
    ? work
    : withItems(now, [
        ...itemsOf(now).filter((item) => !isChanged(item)),
        ...itemsOf(work).filter(isChanged),
      ]);
  return works.map((other) => (other === now ? joined : other));
}
