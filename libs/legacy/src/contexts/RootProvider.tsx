import approvalCenter from '@mobile/approval-center-source';
import checklist from '@mobile/checklist-source';
import { useRenewal, WakingProvider } from '@mobile/feature-kit';
import profile from '@mobile/my-profile-source';
import scanner from '@mobile/scanner-module-source';
import taskCenter from '@mobile/task-center-source';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { type ComponentType, createElement, type ReactNode } from 'react';

interface Props {
  children: ReactNode;
}

const queryClient = new QueryClient();

function QueryCache({ children }: Props) {
  // What is on screen is asked for anew; a question that is under way already will do.
  useRenewal(() => queryClient.invalidateQueries(undefined, { cancelRefetch: false }));
  return <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>;
}

/**
 * State that outlives every page and that several modules share, outermost first: each reads only those before it.
 * A module whose `Provider` belongs here joins at its place; all others keep theirs in their own `Flow`.
 */
const providers: ComponentType<Props>[] = [
  WakingProvider,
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
