/** What a code stands for: a product, an invoice number, an invoice's access key, a purchase order, a shelf label. */
export type CodeType = 'ean' | 'sku' | 'dun14' | 'nf' | 'nfe' | 'order' | 'priceTag';

/** What a screen asks the scanner for. */
export interface IScanRequest<Data = unknown> {
  /** The product codes that may be typed: "ean", "sku" and "dun14", each in a field of its own. Other types do nothing. */
  activeTypes: CodeType[];
  /**
   * What the camera reads, and what is typed into the field for anything but a product. Without it the camera refuses the
   * request.
   */
  typeToScan?: CodeType;
  /** Without it there is no typing, and in a browser no scanner at all. */
  canManualInput?: boolean;
  /** The page that takes the scanner's place and gets the result. Without it the asking screen gets the result. */
  routeToRedirectAfterRead?: string;
  /** The screen's own page for typing, in place of the scanner's. */
  routeToManualInput?: string;
  /** The scanner takes the asking screen's place in the history. */
  forceRouteReplace?: boolean;
  /**
   * Makes data of the code while the scanner still shows. An error thrown here is shown there, and the user tries
   * again. To leave the asking screen as well, it calls `back` once: the scanner adds the second step. The code comes
   * without the blanks that it has in print.
   */
  handleScanResult?(value: string, type: CodeType): Promise<Data>;
}

/** What the screen that follows a scan finds in its route state. */
export interface IScanResult<Data = unknown> {
  value: string;
  type: CodeType;
  data?: Data;
}

/** Why a code led nowhere, in words for the user. */
export interface IScanError {
  title: string;
  description: string;
  /** The code that was searched. */
  type?: CodeType;
  value?: string | number;
}

export interface Scanner {
  showScanner(request: IScanRequest): void;
  /** Ends a request's handler with a message, by throwing the error. */
  handleError(error: IScanError): never;
}
