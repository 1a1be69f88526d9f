/** Each module's path, with what loads its code. */
const joined = new Map<string, (() => Promise<void>) | undefined>();

/** A module makes itself known, so that the menus of others may lead to it. */
export function registerModule(path: string, preload?: () => Promise<void>): void {
  joined.set(path, preload);
}

const ownerOf = (path: string) =>
  [...joined.keys()].find((own) => path === own || (own !== '/' && path.startsWith(`${own}/`)));

/** Whether a module of this build answers to the path. Home answers to "/" alone. */
export const isModuleAvailable = (path: string): boolean => ownerOf(path) !== undefined;

/** Loads what will answer to the path, ahead of its first opening. */
export const preloadModule = async (path: string): Promise<void> =>
  joined.get(ownerOf(path) ?? '')?.();
