import type { StoreDrafts } from '@mobile/platform';
import { notify } from '../notify';
import { useStoreDrafts } from './use-store-drafts';
import { useWorkingCopy } from './use-working-copy';

const NOT_NOTED =
  'O envio foi feito, mas não há espaço no aparelho para anotá-lo. Se os produtos voltarem à lista, não os envie de novo: exclua-os.';

/** How a tool keeps what a store prepares before it is sent. Made once, outside of the screens. */
export interface UnsentWorkForm<Work> {
  /** The tool's name among all that is being typed on the device. */
  subject: string;
  form: string;
  unsentOf(storeId: string): StoreDrafts<Work>;
  storeOf(work: Work): string;
  /** What is lost with an app that ends; an empty piece of work isn't. */
  itemsOf(work: Work): unknown[];
  /** As it goes into the list. */
  listed?(work: Work): Work;
}

/**
 * The chosen store's unsent work, and the piece of it that is open. Each piece belongs to the store that it was begun
 * in, whichever is chosen by now.
 */
export function useUnsentWork<Work>(tool: UnsentWorkForm<Work>, storeId: string) {
  const { subject, form, unsentOf, storeOf, itemsOf, listed = (work) => work } = tool;
  const [list, change] = useStoreDrafts(unsentOf, storeId);

  /** Raises when the device has no room. */
  const save = (work: Work) => change(storeOf(work), (unsent) => unsent.put(listed(work)));
  const remove = (work: Work) => change(storeOf(work), (unsent) => unsent.remove(work));

  /** What has been sent must not be offered again, not even when the device can't write that down. */
  async function takeSent(storeId: string, edit: (works: Work[]) => Work[]): Promise<void> {
    try {
      await change(storeId, (unsent) => unsent.change(edit));
    } catch {
      notify('warning', NOT_NOTED, { duration: 20 });
      await change(storeId, (unsent) => unsent.read());
    }
  }
  const [open, setOpen] = useWorkingCopy<Work>(
    { storeId, subject, form, isLasting: true },
    async (left) => {
      if (itemsOf(left).length > 0) await save(left);
    },
  );
  return { list, save, remove, takeSent, open, setOpen };
}
