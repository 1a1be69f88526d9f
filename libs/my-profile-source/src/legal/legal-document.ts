/** A paragraph: a plain string is an ordinary one, each other kind has a look of its own. */
export type Block =
  string | { heading: string } | { subheading: string } | { note: string } | { indented: string[] };

/** A list of sections, each a list of paragraphs. */
export type LegalDocument = Block[][];
