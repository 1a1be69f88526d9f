import type { IStore } from '@mobile/ondra-br-common-components';
import type { IStockAdjustment } from '../stock-adjustment';

/** Without any handler the screen can only be read. Each gets the user's remark, if there is one. */
export interface AEDetailProps {
  store?: { Loja: Pick<IStore, 'id'> } | null;
  selectTask?: IStockAdjustment;
  handleCount?(deposit?: number, hall?: number, observation?: string): Promise<unknown>;
  handleApprove?(observation?: string): Promise<unknown>;
  handleRestart?(observation?: string): Promise<unknown>;
  handleReturn?(observation?: string): Promise<unknown>;
  handleReject?(reason: string): Promise<unknown>;
}
