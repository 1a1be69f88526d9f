import type { Browser } from '@playwright/test';
import type { Sandbox } from '../../sandbox';
import type { PersonName } from '../../sandbox/group/people';
import { createSignedInStorage } from '../../sandbox/testing/signed-in';
import { VISIBILITY_HELPERS } from './visibility-helpers';

export const SCREEN = { width: 390, height: 844 };

/** How many times slower a mid-range phone is than the machines that run this. */
export const PHONE_SLOWDOWN = 4;

/** What lies on a signed-in person's phone, as the browser keeps it. */
export const createLocalStorage = ({ world }: Sandbox, person: PersonName = 'manager') =>
  Object.entries(createSignedInStorage(world, person)).map(([name, record]) => ({
    name: `CapacitorStorage.${name}`,
    value: JSON.stringify(record),
  }));

/** A phone of the store manager, who has signed in before. */
export async function createPhoneContext(browser: Browser, sandbox: Sandbox) {
  const context = await browser.newContext({
    baseURL: sandbox.url,
    viewport: SCREEN,
    deviceScaleFactor: 2,
    isMobile: true,
    hasTouch: true,
    locale: 'pt-BR',
    timezoneId: 'America/Sao_Paulo',
    storageState: {
      cookies: [],
      origins: [{ origin: sandbox.url, localStorage: createLocalStorage(sandbox) }],
    },
  });
  // Measurements ask these which texts can be seen.
  await context.addInitScript({ content: VISIBILITY_HELPERS });
  return context;
}
