import type { ITask } from '@mobile/ondra-br-common-components';

/** A request to the central team to review a competitor's price. */
export interface ICompetitorPrice extends ITask {
  competitor_id?: string;
  competitor_description?: string;
  price_competitor?: number | null;
  /** The price at the store's own tills. */
  price_pdv?: number;
  /** The name of the photo in the file storage. */
  picture?: string;
  comments?: string;
  /** Absent when the user wasn't sure. */
  is_promotion?: boolean;
}
