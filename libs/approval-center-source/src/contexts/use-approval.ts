import { createSharedState, type SharedState, useSharedState } from '@mobile/feature-kit';
import { createContext, useContext } from 'react';
import type { Approvals } from './create-approval-center';

export const ApprovalContext = createContext(createSharedState({}) as SharedState<Approvals>);

/** How much waits for the user's approval; empty outside of the provider. */
export const useApproval = (): Approvals => useSharedState(useContext(ApprovalContext));
