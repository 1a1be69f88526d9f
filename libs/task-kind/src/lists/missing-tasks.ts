/** Nobody knows what there is to do: the tasks are on their way, or could not be loaded. */
export interface MissingTasks {
  areComing: boolean;
  /** They come only when a list that needs them asks: not everybody who may see tasks is told of them. */
  areUnasked?: boolean;
  /** Asks for them again. */
  load(): void;
}
