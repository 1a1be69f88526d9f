import { platformName } from './device';

/** The error of iOS after it has ended the process that keeps the databases. More text may follow. */
const DATABASE_LOST_MESSAGES = [
  'Connection to Indexed Database server lost',
  'An internal error was encountered in the Indexed Database server',
];

/** Whether iOS has ended the process that keeps the databases. */
export const isDatabaseLost = (error: unknown): boolean =>
  DATABASE_LOST_MESSAGES.some((words) =>
    (error as Partial<Error> | null)?.message?.startsWith(words),
  );

/** The databases as the newest frame reaches them. Missing until a frame was needed. */
let frameDatabases: IDBFactory | undefined;
const currentDatabases = () => frameDatabases ?? indexedDB;

/** The frame is never removed, since the databases that were opened through it would close. */
function openFrame(): void {
  const frame = document.createElement('iframe');
  frame.hidden = true;
  document.body.append(frame);
  frameDatabases = frame.contentWindow?.indexedDB;
}

/**
 * All of the app opens its databases here.
 * While the app sleeps, iOS may end the process that keeps them. The page never finds the next process, but a frame
 * that is made afterwards does. So a lost opening makes such a frame, and succeeds when its caller repeats it. Needed
 * until all iPhones that we serve have WebKit's mend of March 2026: https://bugs.webkit.org/show_bug.cgi?id=309386
 */
export const deviceDatabases = {
  open(name: string, version?: number): IDBOpenDBRequest {
    const asked = currentDatabases();
    const opening = asked.open(name, version);
    opening.addEventListener('error', () => {
      // All openings fail at the same time, so another one may have made the frame already.
      if (isDatabaseLost(opening.error) && asked === currentDatabases()) openFrame();
    });
    return opening;
  },
  databases: () => currentDatabases().databases(),
  deleteDatabase: (name: string) => currentDatabases().deleteDatabase(name),
};

/**
 * Android deletes all databases when the phone runs short of room, even while the app runs, and each open one hears
 * that it was closed. One that is made again at that very moment may be deleted as well: so this waits a second.
 */
export function reopenAfterDeletion(database: IDBDatabase, reopen: () => Promise<unknown>): void {
  if (platformName() !== 'android') return;
  database.addEventListener('close', () => setTimeout(() => reopen().catch(console.error), 1000));
}
