import type { State } from '@mobile/feature-kit';
import { SettingsClient } from '@mobile/ondra-br-common-components';
import type { SessionState } from './session-state';

/** Home and profile are the same in every store. */
const isAboutStore = () => !/^\/(my-profile|$)/.test(location.pathname);

/**
 * All windows of a browser work in the store that was chosen last: it is what new tasks are raised for. A page with the
 * tasks and products of another store can't go on.
 */
export function followStore(state: State<SessionState>): void {
  const chosen = SettingsClient.get('STORE');
  if (!chosen) return;
  const { store, storeElsewhere } = state.get();
  const isHere = chosen.Loja.id === store?.Loja.id;
  if (isHere && !storeElsewhere) return;
  const mayFollow = isHere || !store || !isAboutStore();
  state.set(mayFollow ? { store: chosen, storeElsewhere: undefined } : { storeElsewhere: chosen });
}
