import type { Page } from '@playwright/test';
import type { PersonName } from '../group/people';
import type { World } from '../server/world';
import { signedIn } from './signed-in';

/** Somebody else signs in on the same phone: the app starts anew, with all else that the device has kept. */
export async function handOver(page: Page, world: World, person: PersonName): Promise<void> {
  await page.evaluate(
    (records) => {
      for (const [name, record] of Object.entries(records)) {
        localStorage.setItem(`CapacitorStorage.${name}`, JSON.stringify(record));
      }
    },
    signedIn(world, person),
  );
  await page.reload();
}
