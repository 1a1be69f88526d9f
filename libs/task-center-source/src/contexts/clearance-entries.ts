import { fetchOnce, notify } from '@mobile/feature-kit';
import { type ITask, TasksClient } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import type { SearchRequest } from '../known/known-tasks';

/**
 * Makes a function that asks which products the store may still put on clearance. It hands the answer to `take`, and
 * gives whether there was one. Calls for the same store share a running question.
 */
export function clearanceEntries(
  storeId: () => string | undefined,
  take: (entries: ITask[], question: SearchRequest) => void,
): (isBackground?: boolean) => Promise<boolean> {
  let asked: { store: string; found: Promise<boolean> } | undefined;

  async function find(store: string, isBackground: boolean): Promise<boolean> {
    // Entries of the clearance list (`lp`) that are no tasks yet have the state `IS_TOOL`.
    const query = { store, type: 'lp', state: 'IS_TOOL' };
    const since = clock.now().getTime();
    const { status, data } = await fetchOnce(
      { because: 'The list asks anew at each visit' },
      (readFrom) => readFrom(TasksClient).findTasksByQuery(query),
    );
    if (storeId() !== store) return false;
    if (status >= 400) {
      if (!isBackground) notify('error', 'Erro ao pesquisar lista de produtos.');
      return false;
    }
    take(data.result, { store, asked: since });
    return true;
  }

  return async (isBackground = false) => {
    const store = storeId();
    if (!store) return false;
    if (asked?.store === store) return asked.found;
    const question = { store, found: find(store, isBackground) };
    asked = question;
    return question.found.finally(() => {
      if (asked === question) asked = undefined;
    });
  };
}
