import type { StoreDrafts } from '@mobile/platform';
import { notify } from '../notify';
import { closeForEveryone, mergeOpenWork, type OpenWork, type WorkItems } from './open-work';
import { useOpenWork } from './use-open-work';
import { useStoreDrafts } from './use-store-drafts';

const NOT_STORED =
  'O envio foi feito, mas não há espaço no aparelho para anotá-lo. Se os produtos voltarem à lista, não os envie de novo: exclua-os.';

/** Made once, outside of the screens. */
export interface UnsentWorkForm<Work, Item> extends WorkItems<Work, Item> {
  /** The tool's name among all that is being typed on the device, and within it the name of the form. */
  subject: string;
  form: string;
  unsentOf(storeId: string): StoreDrafts<Work>;
  /** Adds what the list needs, such as the time of the first saving. */
  toListed?(work: Work): Work;
}

/**
 * The chosen store's unsent work, and the piece of it that is open. Each piece belongs to the store in which it was
 * begun.
 *
 * Two copies lie on the device. The list has each piece as it was last saved, for everybody in the store. The open work
 * is one piece as it is being changed, for its author alone, with the saved piece from which it began.
 * - Each change writes the open work, and `save` writes the list.
 * - The list's page closes the open work: going back there without saving gives the changes up.
 * - Work that is still open when the tool opens was never left: the app ended, or the page broke down. It then joins
 *   the list, next to what colleagues have saved since.
 */
export function useUnsentWork<Work extends { id: number }, Item>(
  tool: UnsentWorkForm<Work, Item>,
  storeId: string,
) {
  const { subject, form, unsentOf, itemsOf, toListed = (work) => work } = tool;
  const [list, changeList] = useStoreDrafts(unsentOf, storeId);
  const closeEverywhere = (work: Work) => closeForEveryone({ storeId, subject }, work);

  /** Throws when the device has no room. */
  async function save(work: Work): Promise<void> {
    const saved = toListed(work);
    await changeList((unsent) => unsent.put(saved));
    await markSaved(saved);
  }
  async function remove(work: Work): Promise<void> {
    await changeList((unsent) => unsent.remove(work));
    await closeEverywhere(work);
  }

  /**
   * Takes sent work out of the list. If the device has no room to write that down, the user is warned not to send the
   * work again.
   * @param withoutSent takes out what was sent: of an order, products that the ERP has refused stay
   */
  async function removeSent(work: Work, withoutSent: (works: Work[]) => Work[]): Promise<void> {
    // First of all: if the app ended in between, an open copy would bring the work back.
    await closeEverywhere(work);
    try {
      await changeList((unsent) => unsent.change(withoutSent));
    } catch {
      notify('warning', NOT_STORED, { duration: 20 });
      // In memory the list has changed all the same, and the page shows that until the app ends.
      await changeList((unsent) => unsent.read());
    }
  }

  async function recover({ work, saved }: OpenWork<Work>): Promise<Work | undefined> {
    // An empty piece of work is no loss.
    if (itemsOf(work).length === 0) return undefined;
    const left = { work: toListed(work), saved };
    let works: Work[] = [];
    await changeList(async (unsent) => {
      works = await unsent.change((works) => mergeOpenWork(works, left, tool));
      return works;
    });
    return works.find(({ id }) => id === work.id);
  }
  const [open, setOpen, markSaved] = useOpenWork<Work>(
    // `isLasting`: however long the user stays away, the open work waits for them.
    { storeId, subject, form, isLasting: true },
    list,
    recover,
  );
  return { list, save, remove, removeSent, open, setOpen };
}
