/** Each module's path, with what loads its code. */
const modules = new Map<string, (() => Promise<void>) | undefined>();

/** A module makes itself known, so that the menus of others may lead to it. */
export function registerModule(path: string, preload?: () => Promise<void>): void {
  modules.set(path, preload);
}

const findModulePath = (path: string) =>
  [...modules.keys()].find(
    (modulePath) =>
      path === modulePath || (modulePath !== '/' && path.startsWith(`${modulePath}/`)),
  );

/** Whether a module of this build answers to the path. Home answers to "/" alone. */
export const isModuleAvailable = (path: string): boolean => findModulePath(path) !== undefined;

/** Loads what will answer to the path, ahead of its first opening. */
export const preloadModule = async (path: string): Promise<void> =>
  modules.get(findModulePath(path) ?? '')?.();
