import { setTimeout as pause } from 'node:timers/promises';
import type { Sandbox } from '../index';

/** Milliseconds. The app draws what came of an answer within them, and asks what follows from it. */
const QUIET = 500;

/**
 * Until the app asks for nothing more: then a notice of what it has heard is there, if there is one. The browser itself
 * tells that only once for each page that it loads.
 */
export async function untilQuiet(sandbox: Sandbox): Promise<void> {
  const asked = sandbox.received().length;
  await pause(QUIET);
  if (sandbox.received().length > asked) await untilQuiet(sandbox);
}
