/** Earlier web builds left one behind, which would go on serving their files. */
export async function removeServiceWorker(): Promise<void> {
  try {
    const registration = await navigator.serviceWorker?.ready;
    await registration?.unregister();
  } catch (error) {
    console.error(error instanceof Error ? error.message : error);
  }
}
