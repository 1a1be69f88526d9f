import { MODULES_STATUS, TASK_STATUS } from '@mobile/ondra-br-common-components';

/** Modules that the build leaves off can be tried on one device before their time. */
export function switchOn(modules: string[]): void {
  for (const status of [TASK_STATUS, MODULES_STATUS] as Record<string, boolean>[]) {
    for (const name of modules) if (name in status) status[name] = true;
  }
}
