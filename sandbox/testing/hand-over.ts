import type { Page } from '@playwright/test';
import type { PersonName } from '../group/people';
import type { World } from '../server/world';
import { signedIn } from './signed-in';

/** Somebody else is signed in when the app starts next, with all else that the device has kept. */
export async function handOver(page: Page, world: World, person: PersonName): Promise<void> {
  // Away from the app: it would write what it knows of the former one.
  await page.goto('/svc/lab');
  await page.evaluate(
    (records) => {
      for (const [name, record] of Object.entries(records)) {
        localStorage.setItem(`CapacitorStorage.${name}`, JSON.stringify(record));
      }
    },
    signedIn(world, person),
  );
}
