import type { QueryFunctionContext } from '@tanstack/react-query';

export const SUMMARY_QUERY = 'loadChecklistSummary2'; // the group's own name for it, with the 2
export const CHECKLIST_QUERY = 'loadChecklist';

/** These queries also run offline, since the device has copies. They see to failures themselves. */
export const RUN_OFFLINE = { networkMode: 'always', retry: false } as const;

/** Where the query is being loaded already, its answer will do: no second load begins. */
export const REUSE_RUNNING_FETCH = { cancelRefetch: false };

/** Fills a query with the device's copy until the service has answered, which may take a minute. */
export async function showStoredFirst<Data>(
  { client, queryKey }: QueryFunctionContext,
  read: () => Promise<Data | undefined>,
): Promise<void> {
  if (client.getQueryData(queryKey) !== undefined) return;
  const kept = await read();
  if (kept) client.setQueryData(queryKey, kept);
}
