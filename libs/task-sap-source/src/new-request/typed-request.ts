import type { Motive } from '../motives/motives';

/**
 * What the user has filled in. Lies on the device while the form is open, so the spelling stays. `chooseMotive` tells
 * what is kept when the motive changes.
 */
export interface TypedRequest {
  motive?: Motive;
  /** With a decimal point. */
  suggestedPrice: string;
  /** Where the wrong price is shown, such as "radio". Not only for promotional prices. */
  selectedWrongPromoPrice: string[];
  otherWrongPromoPrice: string;
  /** Which kind of price is wrong, such as "card". */
  selectedWhatIsWrong: string;
  otherWhatIsWrong: string;
  /** Which regular prices are wrong. */
  selectedWrongRegularPrice: string[];
  /** The competitor's name. */
  concorrente: string;
  /** How long the new price should apply, in hours. */
  priceValidity?: string;
  /** How many pieces there are too many, or of bad quality. */
  qtdExcedente?: number;
  /** The product's expiry date: midnight of that day on this device, as ISO text. */
  productValidity?: string;
  comentary: string;
}

export const EMPTY_REQUEST: TypedRequest = {
  suggestedPrice: '',
  selectedWrongPromoPrice: [],
  otherWrongPromoPrice: '',
  selectedWhatIsWrong: '',
  otherWhatIsWrong: '',
  selectedWrongRegularPrice: [],
  concorrente: '',
  comentary: '',
};
