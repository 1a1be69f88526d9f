import approvalCenter from '@mobile/approval-center-source';
import checklist from '@mobile/checklist-source';
import { useAutoRefresh, WakeProvider } from '@mobile/feature-kit';
import profile from '@mobile/my-profile-source';
import scanner from '@mobile/scanner-module-source';
import taskCenter from '@mobile/task-center-source';
import { onlineManager, QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { type ComponentType, createElement, type ReactNode } from 'react';

interface Props {
  children: ReactNode;
}

const queryClient = new QueryClient();
// For all clients: otherwise an app that is started without a network doesn't notice the first one.
onlineManager.setOnline(navigator.onLine);

function QueryCache({ children }: Props) {
  // Loads again what is on the screen, unless it is being loaded already.
  useAutoRefresh(() => queryClient.invalidateQueries(undefined, { cancelRefetch: false }));
  return <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>;
}

/**
 * The providers of state that several modules share. A logout loads the app anew, which empties them. The first one is
 * outermost, and each can read those before it. A module whose state only its own pages need gives its provider to its
 * `Flow` instead.
 */
const providers: ComponentType<Props>[] = [
  WakeProvider,
  QueryCache,
  profile.Provider,
  scanner.Provider,
  taskCenter.Provider,
  checklist.Provider,
  approvalCenter.Provider,
];

export function RootProvider({ children }: Props) {
  return providers.reduceRight<ReactNode>(
    (inner, Provider) => createElement(Provider, null, inner),
    children,
  );
}
