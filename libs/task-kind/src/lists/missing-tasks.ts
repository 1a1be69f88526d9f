/** Nobody knows what there is to do: the tasks are on their way, or could not be loaded. */
export interface MissingTasks {
  areComing: boolean;
  /** Asks for them again. */
  load(): void;
}
