import { createSharedState, type SharedState, useSharedState } from '@mobile/feature-kit';
import { createContext, useContext } from 'react';
import type { Tasks } from './create-task-center';

export const TasksContext = createContext(createSharedState({}) as SharedState<Tasks>);

/** The tasks of the chosen store, always up to date; empty outside of the provider. */
export const useTasks = (): Tasks => useSharedState(useContext(TasksContext));
