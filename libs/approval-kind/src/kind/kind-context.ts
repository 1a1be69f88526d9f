import { useSharedState } from '@mobile/feature-kit';
import { createContext, useContext } from 'react';
import type { ApprovalKindSettings } from './approval-kind-settings';
import type { createKindState } from './create-kind-state';

interface Kind<Approval extends object> extends ReturnType<typeof createKindState<Approval>> {
  settings: ApprovalKindSettings<Approval>;
}

// biome-ignore lint/suspicious/noExplicitAny: the same screens show approvals of every kind
type AnyApproval = any;

export const KindContext = createContext<Kind<AnyApproval> | undefined>(undefined);

/** The settings of this page's kind, with what its screens share and can do. */
export function useKind() {
  const kind = useContext(KindContext);
  if (!kind) throw new Error("There is no kind of approvals around this component's page");
  const { state, ...others } = kind;
  return { ...others, setState: state.set, state: useSharedState(state) };
}
