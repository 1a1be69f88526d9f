/**
 * Earlier web builds had a service worker. Where it is still installed, it would go on serving their files. Nobody may
 * wait for this function: without a service worker, it never ends.
 */
export async function removeServiceWorker(): Promise<void> {
  try {
    const registration = await navigator.serviceWorker?.ready;
    await registration?.unregister();
  } catch (error) {
    console.error(error instanceof Error ? error.message : error);
  }
}
