import { useReadonlyContext } from '@mobile/feature-kit';
import type { ITask } from '@mobile/ondra-br-common-components';
import { createContext } from 'react';
import type { KindState } from './use-kind-state';

export const KindContext = createContext({} as KindState);

/** A copy of the state that the screens of one kind share: none can change it for the others. Empty outside of them. */
export const useTaskKind = <Task extends ITask = ITask>(): KindState<Task> =>
  useReadonlyContext(KindContext) as unknown as KindState<Task>;
