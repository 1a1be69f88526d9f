import { createState, type State, useMembers } from '@mobile/feature-kit';
import { createContext, useContext } from 'react';
import type { Approvals } from './create-approval-center';

export const ApprovalContext = createContext(createState({}) as State<Approvals>);

/** How much waits for the user's approval; empty outside of the provider. */
export const useApproval = (): Approvals => useMembers(useContext(ApprovalContext));
