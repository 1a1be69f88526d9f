import { rememberPage } from '@mobile/feature-kit';
import { AuthClient } from '@mobile/ondra-br-common-components';
import { openFile } from '@mobile/platform';

/**
 * Opens the tutorial on how to ask for a store, unless the user has left the page meanwhile. If it fails, the button
 * can be tapped again.
 */
export async function downloadTutorial(): Promise<void> {
  const isStillHere = rememberPage();
  try {
    const bytes = await AuthClient.veqTutorial();
    if (!bytes) throw new Error('No tutorial came');
    if (!isStillHere()) return;
    await openFile({ name: 'tutorial_veq.pdf', bytes, type: 'application/pdf' });
  } catch (error) {
    console.error(error instanceof Error ? error.message : error);
  }
}
