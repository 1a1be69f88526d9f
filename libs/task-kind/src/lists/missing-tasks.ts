/** Why nobody knows yet what there is to do: the tasks are on their way, or could not be loaded. */
export interface MissingTasks {
  areComing: boolean;
  /** Nothing loads them by itself, as this user has no live line. The list that needs them has to call `load`. */
  areUnasked?: boolean;
  /** Asks for them again. */
  load(): void;
}
