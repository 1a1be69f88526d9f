/** A paragraph of a legal document. A plain string is an ordinary paragraph; each other kind has a look of its own. */
export type Block =
  string | { heading: string } | { subheading: string } | { note: string } | { indented: string[] };

/** A legal document as a list of sections, each a list of paragraphs. */
export type LegalDocument = Block[][];
