import type { ITask } from '@mobile/ondra-br-common-components';

/**
 * A store's request for another selling price. The central team answers it, and nothing else happens to it in the app.
 */
export interface IPriceChange extends ITask {
  comments?: string;
  /** The name of the photo in the file storage. */
  picture?: string;
  request?: {
    motive_type?: string;
    proposed_price?: number | null;
    /** How long the new price should apply, in hours. */
    price_validity?: number;
  };
  response?: { comment?: string };
}
