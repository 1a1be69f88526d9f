/**
 * Earlier web builds had a service worker, which would go on serving their files. Nobody may wait for this function:
 * without a service worker, it never ends.
 */
export async function removeEarlierServiceWorker(): Promise<void> {
  try {
    const registration = await navigator.serviceWorker?.ready;
    await registration?.unregister();
  } catch (error) {
    console.error(error instanceof Error ? error.message : error);
  }
}
