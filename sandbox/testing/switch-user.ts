import type { Page } from '@playwright/test';
import type { PersonName } from '../group/people';
import type { World } from '../server/world';
import { createSignedInStorage } from './signed-in';

/** Signs somebody else in for the app's next start. All else that the device has kept stays on it. */
export async function switchUser(page: Page, world: World, person: PersonName): Promise<void> {
  // On another page, since the app itself would write the former person's records over these.
  await page.goto('/svc/lab');
  await page.evaluate(
    (records) => {
      for (const [name, record] of Object.entries(records)) {
        localStorage.setItem(`CapacitorStorage.${name}`, JSON.stringify(record));
      }
    },
    createSignedInStorage(world, person),
  );
}
