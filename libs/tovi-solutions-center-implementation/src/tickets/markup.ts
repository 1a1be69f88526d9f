import DOMPurify from 'dompurify';

/** Other people write these texts, in mail programs and forms. What isn't named here doesn't reach the page. */
const ALLOWED_TAGS =
  `a b blockquote br code div em h1 h2 h3 h4 h5 h6 hr i li ol p pre s small span strong sub sup table
  tbody td tfoot th thead tr u ul`.split(/\s+/);

const SANITIZE_OPTIONS = {
  ALLOWED_TAGS,
  ALLOWED_ATTR: ['href', 'colspan', 'rowspan'],
  ALLOWED_URI_REGEXP: /^(?:https?|mailto|tel):/i,
  ALLOW_ARIA_ATTR: false,
  ALLOW_DATA_ATTR: false,
};

/** The tags that stand on lines of their own. */
const BLOCK_TAGS = 'p, div, li, tr, blockquote, pre, h1, h2, h3, h4, h5, h6';

/** The text with only the allowed tags. */
export function removeHtmlTags(html = ''): DocumentFragment {
  const clean = DOMPurify.sanitize(html, { ...SANITIZE_OPTIONS, RETURN_DOM_FRAGMENT: true });
  return clean ?? document.createDocumentFragment();
}

/**
 * Mail programs break the lines of their markup anywhere: such breaks become blanks. In a text without markup, the
 * writer has made the breaks, and they stay.
 */
function joinSourceLines(text: DocumentFragment) {
  if (!text.querySelector(`br, ${BLOCK_TAGS}`)) return;
  const pieces = document.createNodeIterator(text, NodeFilter.SHOW_TEXT);
  for (let piece = pieces.nextNode(); piece; piece = pieces.nextNode()) {
    if (piece.parentElement?.closest('pre')) continue;
    piece.textContent = (piece.textContent ?? '').replace(/\s+/g, ' ');
  }
}

/** A block begins a new line, unless the text before it has ended one. */
const BLOCK_START = '\v';
/** The cells of a row stand on one line, whatever blocks they begin and end with. */
const CELL_START = '\f';

/** The text without any tags, with the lines that a reader would see. */
export function toPlainText(html = ''): string {
  const text = removeHtmlTags(html);
  joinSourceLines(text);
  for (const line of text.querySelectorAll('br')) line.replaceWith('\n');
  for (const cell of text.querySelectorAll('td, th')) cell.prepend(CELL_START);
  for (const block of text.querySelectorAll(BLOCK_TAGS)) {
    block.prepend(BLOCK_START);
    block.append('\n');
  }
  return (text.textContent ?? '')
    .replace(/[ \n]*\f[ \v]*/g, ' ')
    .replace(/\n?[ \v]*\v/g, '\n')
    .replace(/ *\n */g, '\n')
    .replace(/\n{3,}/g, '\n\n')
    .trim();
}
