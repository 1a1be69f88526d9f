import type { SharedState } from '@mobile/feature-kit';
import { SettingsClient } from '@mobile/ondra-br-common-components';
import type { SessionState } from './session-state';

/** All pages are about one store, except the home and the profile. */
const isAboutStore = () => !/^\/(my-profile|$)/.test(location.pathname);

/**
 * If the user has chosen another store in another window, this one follows, since new tasks are raised for the chosen
 * store. But a page about the former store can't go on: `storeOfOtherWindow` makes a dialog say so.
 */
export function syncStoreFromOtherWindow(state: SharedState<SessionState>): void {
  const selected = SettingsClient.get('STORE');
  if (!selected) return;
  const { store, storeOfOtherWindow } = state.get();
  const isHere = selected.Loja.id === store?.Loja.id;
  if (isHere && !storeOfOtherWindow) return;
  const mayFollow = isHere || !store || !isAboutStore();
  state.set(
    mayFollow
      ? { store: selected, storeOfOtherWindow: undefined }
      : { storeOfOtherWindow: selected },
  );
}
