import type { Font } from './table-row';

type Pdf = PDFKit.PDFDocument;

interface Glyph {
  code: string;
  width: number;
}

export interface PlacedText {
  text: string;
  left: number;
  baseline: number;
}

export interface Typeface {
  widthOf(text: string): number;
  write(texts: PlacedText[]): void;
}

/** What the generator writes for a letter that the font lacks, such as an emoji in a remark. */
const UNKNOWN = '0000';
const NOTHING: Glyph = { code: '', width: 0 };

/** The generator's own record of an embedded font, which its types leave out. */
interface EmbeddedFont {
  id: string;
  ref(): unknown;
  /** Takes the letters into the file, and gives their codes there. */
  encode(text: string): [codes: string[], positions: unknown];
}

/**
 * Writes and measures text letter by letter. The PDF generator lays each text out with care, which takes several times
 * as long for a table of a hundred thousand texts.
 */
export function createTypeface(pdf: Pdf, name: Font, size: number): Typeface {
  const font = (pdf.font(name) as Pdf & { _font: EmbeddedFont })._font;
  const glyphs = new Map<string, Glyph>();

  function glyphOf(letter: string): Glyph {
    const known = glyphs.get(letter);
    if (known) return known;
    const code = font.encode(letter)[0].join('');
    const width = pdf.font(name, size).widthOfString(letter);
    const glyph = code === UNKNOWN ? NOTHING : { code, width };
    glyphs.set(letter, glyph);
    return glyph;
  }

  const codesOf = (text: string) => {
    let codes = '';
    for (const letter of text) codes += glyphOf(letter).code;
    return codes;
  };
  return {
    widthOf(text) {
      let width = 0;
      for (const letter of text) width += glyphOf(letter).width;
      return width;
    },
    write(texts) {
      pdf.page.fonts[font.id] ??= font.ref();
      // On the generator's pages, heights count downwards. Letters would stand on their heads without the -1.
      const lines = texts.map(
        ({ text, left, baseline }) => `1 0 0 -1 ${left} ${baseline} Tm <${codesOf(text)}> Tj`,
      );
      pdf.addContent(`BT /${font.id} ${size} Tf ${lines.join('\n')} ET`);
    },
  };
}
