import { useCallback, useRef, useState } from 'react';
import { latest } from '../latest';

export interface FoundRequests<Request> {
  /** Nothing leaves the list as it was. */
  list?: Request[];
  /** Not all that was asked for has come. */
  hasFailed: boolean;
}

/**
 * Asks the service, and tells the user what went wrong. A quiet one lets the user go on meanwhile. What was found
 * `before` may stand in for what doesn't come.
 */
export type FindRequests<Request> = (
  isQuiet: boolean,
  before: Request[],
) => Promise<FoundRequests<Request>>;

export interface Requests<Request> extends FoundRequests<Request> {
  /** Quiet when there is something to read meanwhile, unless told otherwise. */
  load(isQuiet?: boolean): Promise<void>;
}

const NONE: never[] = [];

/**
 * What users have asked for, as it was last loaded; nothing before the first answer. A list belongs to the `find` that
 * brought it: for another store there is another one. Without one there is nothing to load.
 */
export function useRequests<Request>(find?: FindRequests<Request>): Requests<Request> {
  const [answer, setAnswer] = useState<FoundRequests<Request> & { find?: typeof find }>();
  const own = answer?.find === find ? answer : undefined;
  const now = useRef(own);
  now.current = own;

  const [ask] = useState(() =>
    latest(async (isNewest, find: FindRequests<Request>, isQuiet: boolean) => {
      const { list, hasFailed } = await find(isQuiet, now.current?.list ?? NONE);
      if (isNewest()) setAnswer({ find, hasFailed, list: list ?? now.current?.list });
    }),
  );
  const load = useCallback(
    async (isQuiet = Boolean(now.current?.list?.length)) => {
      if (find) await ask(find, isQuiet);
    },
    [find, ask],
  );
  return { list: find ? own?.list : NONE, hasFailed: own?.hasFailed ?? false, load };
}
