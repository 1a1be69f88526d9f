type LogoutHook = () => unknown;

const hooks: LogoutHook[] = [];

/**
 * What a module must forget when the user leaves, so that the next one doesn't see it. Join from the module's index:
 * the rest of its code may not be loaded at that time.
 */
export function onLogout(hook: LogoutHook): void {
  hooks.push(hook);
}

/** Runs every hook, also after one has failed, and only then tells of the failure. */
export async function runLogoutHooks(): Promise<void> {
  const results = await Promise.allSettled(hooks.map(async (hook) => hook()));
  const failure = results.find((result) => result.status === 'rejected');
  if (failure) throw failure.reason;
}
