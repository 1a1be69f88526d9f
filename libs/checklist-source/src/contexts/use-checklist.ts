import { createSharedState, type SharedState, useSharedState } from '@mobile/feature-kit';
import { createContext, useContext } from 'react';
import type { Checklists } from './create-checklists';

export const ChecklistContext = createContext(createSharedState({}) as SharedState<Checklists>);

/** The store's checklists of today, and what their screens share; empty outside of the provider. */
export const useChecklist = (): Checklists => useSharedState(useContext(ChecklistContext));
