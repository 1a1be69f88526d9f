import type { Color, TagState } from '@team_tovi/kelpa';

/** A tag above or below a product: solid in the colour of its state, or plain in one of the kit's colours. */
export interface IStateTag {
  text: string;
  state?: TagState;
  /** Read only without a state. */
  status?: Color;
}
