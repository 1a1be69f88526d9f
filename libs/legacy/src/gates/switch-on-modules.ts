import { MODULES_STATUS, TASK_STATUS } from '@mobile/ondra-br-common-components';
import { jsonKey } from '@mobile/platform';

/**
 * Switches on modules that the build leaves off, as chosen at `/svc/lab`, so that they can be tried. Only the sandbox's
 * build does it.
 */
export async function switchOnModules(): Promise<void> {
  // Not among the settings: the running app would write its own over them.
  const modules = await jsonKey<string[]>('@modulesOn', [], { owner: 'phone' }).read();
  for (const status of [TASK_STATUS, MODULES_STATUS] as Record<string, boolean>[]) {
    for (const name of modules) if (name in status) status[name] = true;
  }
}
