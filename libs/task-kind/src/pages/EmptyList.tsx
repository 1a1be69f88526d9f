import { XBody } from '@team_tovi/kelpa';
import { useTaskKind } from '../kind/kind-context';
import { NothingPending } from './NothingPending';

/** That nothing is left to do is said once it is known. */
export const EmptyList = () =>
  useTaskKind().tasksLoading ? <XBody skeleton /> : <NothingPending />;
