import { useLayoutEffect } from 'react';
import { useTaskKind } from '../kind/kind-context';
import { useRefreshListsOnOpen } from '../lists/use-refresh-lists-on-open';

/** The online channels from which orders came, for kinds that are worked through channel by channel. */
export function ChannelPage() {
  const { kind, store, setSelectedEcommerce, ...state } = useTaskKind();
  // Whoever is back at the channels has left the chosen one.
  useLayoutEffect(() => setSelectedEcommerce(undefined), [setSelectedEcommerce]);
  useRefreshListsOnOpen();
  const { ListEcommerce } = kind;
  return (
    ListEcommerce && (
      <ListEcommerce
        store={store?.Loja.id ?? ''}
        routeToListTasks={`${kind.path}/list/sections`}
        setSelectedEcommerce={setSelectedEcommerce}
        ecommerces={state.ecommerces}
        tasksMissing={state.tasksMissing}
        handleAnalytics={state.handleAnalytics}
      />
    )
  );
}
