import { unsettled } from '../drafts/form-drafts';

interface SentWork {
  storeId: string;
  id: number;
}

/**
 * What is being sent, by a tool whose service can't be asked what it has. It counts as possibly sent until a clear
 * answer comes, also when the app ends before.
 */
export function unclearSendings(tool: string) {
  const idOf = ({ storeId, id }: SentWork) => ({
    storeId,
    subject: `sent ${tool}`,
    form: String(id),
  });
  return {
    has: (work: SentWork): boolean => unsettled.find(idOf(work)) !== undefined,

    /** @param isClear whether the outcome tells what the service has */
    async during<Outcome>(
      work: SentWork,
      send: () => Promise<Outcome>,
      isClear: (outcome: Outcome) => boolean,
    ): Promise<Outcome> {
      await unsettled.keep(idOf(work), true, undefined);
      const outcome = await send();
      if (isClear(outcome)) await unsettled.keep(idOf(work), undefined, undefined);
      return outcome;
    },
  };
}
