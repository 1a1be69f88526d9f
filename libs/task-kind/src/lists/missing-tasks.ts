/** Why nobody knows yet what there is to do: the tasks are on their way, or could not be loaded. */
export interface MissingTasks {
  areLoading: boolean;
  /** This user has no live connection, over which the service sends tasks: lists have to call `load`. */
  areNotRequested?: boolean;
  load(): void;
}
