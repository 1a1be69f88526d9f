import type { ITask } from '@mobile/ondra-br-common-components';

/** What a competitor charges, as a store has reported it. The central team reviews it. */
export interface ICompetitorPrice extends ITask {
  competitor_id?: string;
  competitor_description?: string;
  price_competitor?: number | null;
  /** What the store's own tills charged. */
  price_pdv?: number;
  /** The proof, by its name in the file storage. */
  picture?: string;
  comments?: string;
  /** Missing when the store wasn't sure. */
  is_promotion?: boolean;
}
