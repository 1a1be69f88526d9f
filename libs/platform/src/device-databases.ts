import { platformName } from './device';

/** What iOS says once it has ended the process that keeps the databases. More may follow. */
const LOSSES = [
  'Connection to Indexed Database server lost',
  'An internal error was encountered in the Indexed Database server',
];

/** Whether something that was asked of the databases has failed for it. */
export const isDatabaseLoss = (error: unknown): boolean =>
  LOSSES.some((words) => (error as Partial<Error> | null)?.message?.startsWith(words));

let ofFrame: IDBFactory | undefined;
const latest = () => ofFrame ?? indexedDB;

/** It stays in the page for good: what was opened through it would close with it. */
function openFrame(): void {
  const frame = document.createElement('iframe');
  frame.hidden = true;
  document.body.append(frame);
  ofFrame = frame.contentWindow?.indexedDB;
}

/**
 * The device's databases, for whoever opens them. iOS ends their process while the app sleeps, and no page finds the
 * next one; a frame that is made afterwards does. An opening that has failed for it succeeds when it is repeated.
 * Needed until all iPhones that we serve have WebKit's mend of March 2026: https://bugs.webkit.org/show_bug.cgi?id=309386
 */
export const deviceDatabases = {
  open(name: string, version?: number): IDBOpenDBRequest {
    const asked = latest();
    const opening = asked.open(name, version);
    opening.addEventListener('error', () => {
      // All databases are lost at once: the frame may be there already.
      if (isDatabaseLoss(opening.error) && asked === latest()) openFrame();
    });
    return opening;
  },
  databases: () => latest().databases(),
  deleteDatabase: (name: string) => latest().deleteDatabase(name),
};

/**
 * Android deletes all databases of a phone that has just run short of room, while the app runs. Each that is open hears
 * that it was closed. What is made anew at that very moment may be deleted as well, and stays a second later.
 */
export function afterDeletion(database: IDBDatabase, reopen: () => Promise<unknown>): void {
  if (platformName() !== 'android') return;
  database.addEventListener('close', () => setTimeout(() => reopen().catch(console.error), 1000));
}
