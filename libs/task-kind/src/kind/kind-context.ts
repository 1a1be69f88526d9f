import type { ITask } from '@mobile/ondra-br-common-components';
import { createContext, useContext } from 'react';
import type { KindState } from './use-kind-state';

export const KindContext = createContext({} as KindState);

/** A copy of the state that the screens of one kind share: none can change it for the others. Empty outside of them. */
export const useTaskKind = <Task extends ITask = ITask>(): KindState<Task> =>
  ({ ...useContext(KindContext) }) as unknown as KindState<Task>;
