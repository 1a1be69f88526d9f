import { notify, UnknownOutcomeError, write, writeOnce } from '@mobile/feature-kit';
import { isSameName } from '@mobile/platform';
import type { ISalesResult } from '../records';
import type { UserListCalls } from '../settings';
import { salesTexts } from '../texts/locales';

/** For calls that may arrive twice. Without an answer they count as failed. */
const REPEATABLE = { because: 'Changing one’s own list twice does no harm' };

async function unwrapResult<Data>(call: Promise<ISalesResult<Data>>): Promise<Data> {
  const { success, data } = await call;
  // Nobody can tell a refusal from a lost answer here: `findSent`, if there is one, asks the service.
  if (!success) throw new UnknownOutcomeError('The service has not confirmed it');
  return data;
}

/** Whether a call succeeds. A failure is logged, and never raised. */
const isDone = (sent: Promise<unknown>): Promise<boolean> =>
  sent.then(
    () => true,
    (error: Error) => {
      console.error(error.message);
      return false;
    },
  );

/** The outcome takes the place of this notice, and is late on a weak line. */
export const notifyProcessing = () =>
  notify('loading', salesTexts.process_request, { duration: 60 });

type ArgumentsOf<Name extends keyof UserListCalls> = Parameters<UserListCalls[Name]>[0];

/** Another name, day or product makes it another list. */
const listKeyOf = ({ description, expire_at, material_list }: ArgumentsOf<'createList'>) =>
  JSON.stringify([description, expire_at.slice(0, 10), material_list]);

/** Each call tells whether it is done, as far as anybody knows. */
export function createUserLists(calls: UserListCalls) {
  /** By the new list's content. */
  const pendingCreations = new Map<string, Promise<boolean>>();
  return {
    /**
     * Never makes a list twice. A second call meanwhile waits for the same answer. When that is lost, the lists are
     * read again: if a new one has that name, it was made.
     */
    create(list: ArgumentsOf<'createList'>): Promise<boolean> {
      const retryKey = `sales list ${listKeyOf(list)}`;
      const pending = pendingCreations.get(retryKey);
      if (pending) return pending;
      const fetchLists = () => unwrapResult(calls.fetchCustomProductList({ envs: list.envs }));
      const made = isDone(
        write<unknown, string[]>({
          // After a lost answer, the next try finds by it what was noted before the first.
          retryKey,
          hasConflict: { skippedBecause: 'Everybody has lists of their own' },
          // Which lists there were before it is sent.
          note: async () => (await fetchLists()).map(({ hash }) => hash),
          send: (writeTo) => unwrapResult(writeTo(calls).createList(list)),
          findSent: async (before) =>
            (await fetchLists()).find(
              ({ hash, description }) =>
                isSameName(description, list.description) && !before.includes(hash),
            ),
        }),
      ).finally(() => pendingCreations.delete(retryKey));
      pendingCreations.set(retryKey, made);
      return made;
    },
    edit: (list: ArgumentsOf<'editList'>) =>
      isDone(writeOnce(REPEATABLE, (writeTo) => unwrapResult(writeTo(calls).editList(list)))),
    remove: (list: ArgumentsOf<'deleteList'>) =>
      isDone(writeOnce(REPEATABLE, (writeTo) => unwrapResult(writeTo(calls).deleteList(list)))),
    addProducts: (products: ArgumentsOf<'addProduct'>) =>
      isDone(writeOnce(REPEATABLE, (writeTo) => unwrapResult(writeTo(calls).addProduct(products)))),
    removeProducts: (products: ArgumentsOf<'removeProduct'>) =>
      isDone(
        writeOnce(REPEATABLE, (writeTo) => unwrapResult(writeTo(calls).removeProduct(products))),
      ),
  };
}
