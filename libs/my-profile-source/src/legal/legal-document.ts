/** A paragraph of a legal document. A mere text is an ordinary one; the others are drawn in their own way. */
export type Block =
  string | { heading: string } | { subheading: string } | { note: string } | { indented: string[] };

/** A legal document as a list of sections, each a list of paragraphs. */
export type LegalDocument = Block[][];
