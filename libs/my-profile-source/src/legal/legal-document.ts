/** A paragraph of running text, or one that is set apart by its role. */
export type Block =
  string | { heading: string } | { subheading: string } | { note: string } | { indented: string[] };

/** Its sections, in order. */
export type LegalDocument = Block[][];
