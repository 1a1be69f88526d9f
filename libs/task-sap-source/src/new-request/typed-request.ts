import type { Motive } from '../motives/motives';

/** What the user has filled in. Lies on the device while the form is open; another motive takes most of it over. */
export interface TypedRequest {
  motive?: Motive;
  /** A decimal with a point. */
  suggestedPrice: string;
  /** Where the wrong price stands. */
  selectedWrongPromoPrice: string[];
  otherWrongPromoPrice: string;
  /** Which kind of price is wrong. */
  selectedWhatIsWrong: string;
  otherWhatIsWrong: string;
  selectedWrongRegularPrice: string[];
  concorrente: string;
  /** Hours. */
  priceValidity?: string;
  qtdExcedente?: number;
  /** Midnight of the day on this device, as ISO text. */
  productValidity?: string;
  comentary: string;
}

export const NOTHING_TYPED: TypedRequest = {
  suggestedPrice: '',
  selectedWrongPromoPrice: [],
  otherWrongPromoPrice: '',
  selectedWhatIsWrong: '',
  otherWhatIsWrong: '',
  selectedWrongRegularPrice: [],
  concorrente: '',
  comentary: '',
};
