import { fetchOnce, notify } from '@mobile/feature-kit';
import { type ITask, TasksClient } from '@mobile/ondra-br-common-components';
import { clock } from '@mobile/platform';
import type { SearchRequest } from '../known/known-tasks';

interface RunningSearch {
  store: string;
  /** The user didn't ask for it, and is told of no failure. */
  isBackground: boolean;
  succeeds: Promise<boolean>;
}

/**
 * Makes a function that searches for what the store may still put on clearance, and gives whether the service has
 * answered. Calls for the same store share a running search.
 */
export function createClearanceSearch(
  storeId: () => string | undefined,
  onFound: (entries: ITask[], request: SearchRequest) => void,
): (isBackground?: boolean) => Promise<boolean> {
  let running: RunningSearch | undefined;

  async function search(store: string, isBackground: () => boolean): Promise<boolean> {
    // Entries of the clearance list (`lp`) that are no tasks yet have the state `IS_TOOL`.
    const query = { store, type: 'lp', state: 'IS_TOOL' };
    const requestedAt = clock.now().getTime();
    const { status, data } = await fetchOnce(
      { because: 'The list searches anew at each visit' },
      (readFrom) => readFrom(TasksClient).findTasksByQuery(query),
    );
    if (storeId() !== store) return false;
    if (status >= 400) {
      if (!isBackground()) notify('error', 'Erro ao pesquisar lista de produtos.');
      return false;
    }
    onFound(data.result, { store, requestedAt });
    return true;
  }

  return async (isBackground = false) => {
    const store = storeId();
    if (!store) return false;
    if (running?.store === store) {
      // A user who opens the list now waits for this search, too.
      running.isBackground &&= isBackground;
      return running.succeeds;
    }
    const thisSearch: RunningSearch = {
      store,
      isBackground,
      succeeds: search(store, () => thisSearch.isBackground),
    };
    running = thisSearch;
    return thisSearch.succeeds.finally(() => {
      if (running === thisSearch) running = undefined;
    });
  };
}
