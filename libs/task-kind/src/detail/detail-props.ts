import type { IProduct, IStore, ITask } from '@mobile/ondra-br-common-components';
import type { FinishTask } from '../kind/use-finish-task';

/** The summary shows the kinds' detail screens, too, and knows only the id of the store. */
export interface DetailProps<Task extends ITask = ITask> {
  store?: { Loja: Pick<IStore, 'id'> & Partial<IStore> };
  /** The open task. */
  selectTask?: Task;
  /** The product with its present price and stock in the store. */
  product?: IProduct;
  productLoading?: boolean;
  /** Another try after a failure. */
  loadProduct?(): void;
  /** Without it the screen can only be read. A method, so that helpers for any kind of task take these props. */
  finishTask?(...answer: Parameters<FinishTask<Task>>): ReturnType<FinishTask<Task>>;
}
