import type { ITask } from '@mobile/ondra-br-common-components';

/** A store's request for another selling price, which the central team answers. */
export interface IPriceChange extends ITask {
  comments?: string;
  /** The photo's name in the file storage. */
  picture?: string;
  request?: {
    motive_type?: string;
    proposed_price?: number | null;
    /** How long the new price should apply, in hours. */
    price_validity?: number;
  };
  response?: { comment?: string };
}
