import type { QueryFunctionContext } from '@tanstack/react-query';

export const SUMMARY_QUERY = 'loadChecklistSummary2'; // the group's own name for it, with the 2
export const CHECKLIST_QUERY = 'loadChecklist';

/** The device has copies, so these queries also run offline. They see to failures themselves. */
export const RUN_OFFLINE = { networkMode: 'always', retry: false } as const;

/** If the query is loading already, no second load begins. */
export const REUSE_RUNNING_FETCH = { cancelRefetch: false };

/** Shows the device's copy until the service has answered, which may take a minute. */
export async function showStoredFirst<Data>(
  { client, queryKey }: QueryFunctionContext,
  read: () => Promise<Data | undefined>,
): Promise<void> {
  if (client.getQueryData(queryKey) !== undefined) return;
  const kept = await read();
  if (kept) client.setQueryData(queryKey, kept);
}
