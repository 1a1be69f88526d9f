import type { IProduct, IStore, ITask } from '@mobile/ondra-br-common-components';
import type { FinishTask } from '../kind/use-finish-task';

/** What every kind's detail screen takes. Others than the kind itself know only the store's id. */
export interface DetailProps<Task extends ITask = ITask> {
  store?: { Loja: Pick<IStore, 'id'> & Partial<IStore> };
  selectTask?: Task;
  /** As the store has it now. */
  product?: IProduct;
  productLoading?: boolean;
  /** Asks for it again. */
  loadProduct?(): void;
  /** Without it the screen can only be read. */
  finishTask?(...answer: Parameters<FinishTask<Task>>): ReturnType<FinishTask<Task>>;
}
