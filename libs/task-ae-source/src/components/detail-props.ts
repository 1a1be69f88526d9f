import type { IStore } from '@mobile/ondra-br-common-components';
import type { IStockAdjustment } from '../stock-adjustment';

/** Without any handler the screen can only be read. Each gets the user's remark, if there is one. */
export interface AEDetailProps {
  store?: { Loja: Pick<IStore, 'id'> } | null;
  /** The open task. */
  selectTask?: IStockAdjustment;
  /** The checker or loss prevention has counted the product. */
  handleCount?(deposit?: number, hall?: number, observation?: string): Promise<unknown>;
  /** The manager accepts the count. */
  handleApprove?(observation?: string): Promise<unknown>;
  /** In the tool, the user sends a task that waits for a decision to the checker. */
  handleRestart?(observation?: string): Promise<unknown>;
  /** Loss prevention or the manager wants the checker to count again. */
  handleReturn?(observation?: string): Promise<unknown>;
  /** Closes the task without an adjustment. */
  handleReject?(reason: string): Promise<unknown>;
}
