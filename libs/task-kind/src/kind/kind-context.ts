import type { ITask } from '@mobile/ondra-br-common-components';
import { createContext, useContext } from 'react';
import type { KindState } from './use-kind-state';

export const KindContext = createContext({} as KindState);

/** What the screens of the kind around them share; empty outside of one. */
export const useTaskKind = <Task extends ITask = ITask>(): KindState<Task> =>
  ({ ...useContext(KindContext) }) as unknown as KindState<Task>;
