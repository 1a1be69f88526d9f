import { MODULES_STATUS, type PermissionText } from '@mobile/ondra-br-common-components';
import { isModuleAvailable } from './module-registry';
import type { Navigation } from './navigation';

/** What every menu asks of the profile. Entries may read more. */
export interface MenuFacts {
  hasPermByName(functionality: PermissionText): boolean;
  handleAnalytics(event: string): void;
}

/** A pictogram or an outline icon of the UI kit, or the address of an image. */
type Picture = { symbol: string } | { icon: string } | { src: string };

export interface MenuEntry<Facts extends MenuFacts = MenuFacts> {
  title: string;
  description?: string;
  picture: Picture;
  /** On a page of large cards, this one has the kit's usual size. */
  isSmallCard?: boolean;
  buildSwitch?: keyof typeof MODULES_STATUS;
  anyPermission?: PermissionText[];
  show?(facts: Facts): boolean;
  disabled?(facts: Facts): boolean;
  badge?(facts: Facts): number | undefined;
  /** 0 to 100. */
  progress?(facts: Facts): number | undefined;
  /** Noted when the entry is opened, for the statistics of use. */
  event?: string;
  /**
   * `false` keeps the user where they are. Asks no service: a late answer would lead on somebody who has gone
   * elsewhere.
   */
  before?(facts: Facts): boolean | undefined;
  open: { path: string; state?(facts: Facts): unknown };
}

/** What decides whether a user sees an entry. Entries that do their work on the spot open nothing. */
type EntryRule<Facts extends MenuFacts> = Pick<
  MenuEntry<Facts>,
  'buildSwitch' | 'anyPermission' | 'show'
> & {
  open?: { path: string };
};

/** Entries whose module isn't part of the build stay away. */
export function visibleEntries<Facts extends MenuFacts, Entry extends EntryRule<Facts>>(
  entries: Entry[],
  facts: Facts,
  isPathServed = isModuleAvailable, // only tests give another one
): Entry[] {
  return entries.filter(
    (entry) =>
      (!entry.buildSwitch || MODULES_STATUS[entry.buildSwitch]) &&
      (!entry.anyPermission || entry.anyPermission.some((right) => facts.hasPermByName(right))) &&
      (entry.show?.(facts) ?? true) &&
      (!entry.open || isPathServed(entry.open.path)),
  );
}

export function openEntry<Facts extends MenuFacts>(
  { before, event, open }: MenuEntry<Facts>,
  facts: Facts,
  { push }: Pick<Navigation, 'push'>,
): void {
  if (before?.(facts) === false) return;
  if (event) facts.handleAnalytics(event);
  push(open.path, open.state?.(facts));
}
