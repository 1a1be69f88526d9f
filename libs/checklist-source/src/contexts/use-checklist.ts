import { createState, type State, useMembers } from '@mobile/feature-kit';
import { createContext, useContext } from 'react';
import type { Checklists } from './create-checklists';

export const ChecklistContext = createContext(createState({}) as State<Checklists>);

/** The store's checklists of today, and what their screens share; empty outside of the provider. */
export const useChecklist = (): Checklists => useMembers(useContext(ChecklistContext));
