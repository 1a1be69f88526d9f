import type { ITask } from '@mobile/ondra-br-common-components';

/** A store asks for another selling price. The central team answers; the app changes nothing afterwards. */
export interface IPriceChange extends ITask {
  comments?: string;
  /** The proof photo's name in the file storage. */
  picture?: string;
  request?: {
    motive_type?: string;
    proposed_price?: number | null;
    /** Hours that the new price is to hold. */
    price_validity?: number;
  };
  response?: { comment?: string };
}
