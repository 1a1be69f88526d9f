import { pendingWork } from '../drafts/form-drafts';

interface SentWork {
  storeId: string;
  id: number;
}

/** What the service has done with something that was sent: `unknown` when it says nothing. */
export type SendOutcome = 'created' | 'refused' | 'unknown';

/**
 * For tools whose service can't be asked what it has. Work that is being sent counts as possibly sent until a clear
 * answer comes, even if the app ends before that. A refusal says nothing of earlier tries, which may have arrived.
 * @param options `isLasting`: the tool keeps its work for longer than a week. Then this lasts until the work is gone,
 *   and `remove` must be called when the user deletes it.
 */
export function possiblySentWork(tool: string, { isLasting = false } = {}) {
  const idOf = ({ storeId, id }: SentWork) => ({
    storeId,
    subject: `sent ${tool}`,
    form: String(id),
    isLasting,
  });
  const remove = (work: SentWork) => pendingWork.remove(idOf(work));
  return {
    remove,

    /** Whether the service may have the work already. */
    has: (work: SentWork): boolean => pendingWork.find(idOf(work)) !== undefined,

    async track<Outcome>(
      work: SentWork,
      send: () => Promise<Outcome>,
      interpret: (outcome: Outcome) => SendOutcome,
    ): Promise<Outcome> {
      const wasUnclear = this.has(work);
      await pendingWork.save(idOf(work), true);
      const outcome = await send();
      const result = interpret(outcome);
      const isClear = result === 'created' || (result === 'refused' && !wasUnclear);
      if (isClear) await remove(work);
      return outcome;
    },
  };
}
