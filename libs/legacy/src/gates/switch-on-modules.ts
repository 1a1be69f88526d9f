import { MODULES_STATUS, TASK_STATUS } from '@mobile/ondra-br-common-components';

/** Switches on modules that are off, so that they can be tried. Only the sandbox's build does it. */
export function switchOnModules(modules: string[]): void {
  for (const status of [TASK_STATUS, MODULES_STATUS] as Record<string, boolean>[]) {
    for (const name of modules) if (name in status) status[name] = true;
  }
}
