import type { ITask } from '@mobile/ondra-br-common-components';
import { searchRows } from '@mobile/platform';

/** Requests that ended in the same way, or haven't ended yet. */
export interface RequestTab<Request extends ITask> {
  key: string;
  label: string;
  has(request: Request): boolean;
  /** Says how far back the list goes. */
  note?: {
    type: 'info' | 'success' | 'error';
    text: string;
    /** In place of `text` above an empty list. */
    emptyText?: string;
  };
}

export interface RequestSearch<Request extends ITask> {
  /** The texts of a request in which the search looks. */
  textsOf(request: Request): unknown[];
  /** The tabs count what was found, not all that there is. */
  changesCounts?: boolean;
  /** In place of the usual words when nothing was found. */
  notFoundTexts?: { title: string; subtitle: string };
}

export interface RequestOrder<Request extends ITask> {
  options: { value: string; label: string }[];
  /** The order in which the requests are loaded. */
  initial: string;
  sort(requests: Request[], order: string): Request[];
}

export interface RequestRules<Request extends ITask> {
  /** Requests that belong to no tab are not shown. */
  tabs: RequestTab<Request>[];
  search?: RequestSearch<Request>;
  order?: RequestOrder<Request>;
}

interface Choice {
  tab: string;
  term: string;
  order?: string;
}

export function arrangeRequests<Request extends ITask>(
  requests: Request[],
  { tabs, search, order }: RequestRules<Request>,
  choice: Choice,
) {
  const found = search ? searchRows(requests, choice.term, search.textsOf) : requests;
  const counted = search?.changesCounts ? found : requests;
  const tab = tabs.find(({ key }) => key === choice.tab);
  const isReordered = choice.order !== order?.initial;
  const shown = tab ? found.filter(tab.has) : [];
  return {
    counts: tabs.map(({ has }) => counted.filter(has).length),
    shown: isReordered && order && choice.order ? order.sort(shown, choice.order) : shown,
    /** The tab has requests, though the search may hide them. */
    hasRequestsInTab: tab !== undefined && requests.some(tab.has),
  };
}
