const joined = new Set<string>();

/** A module makes itself known, so that the menus of others may lead to it. */
export function joinModule(path: string): void {
  joined.add(path);
}

/** Whether a module of this build answers to the path. Home answers to "/" alone. */
export function isServed(path: string): boolean {
  return [...joined].some((own) => path === own || (own !== '/' && path.startsWith(`${own}/`)));
}
