import { type Font, getFont, type TableRow } from './table-row';
import type { Typeface } from './typeface';
import { wrapText } from './wrap-text';

/** In points, as all lengths here. */
export interface PdfColumn {
  left: number;
  width: number;
}

/** A row that knows how much room it takes. */
interface RowLayout {
  height: number;
  /**
   * The PDF operators that draw the row: `re f` fills a rectangle, `m l S` draws a line. On the generator's pages,
   * heights count downwards.
   */
  write(top: number): string;
}

/** Around the text of a cell. */
export const PADDING = { x: 6, y: 3 };
const LINE_HEIGHT = 15;
/** From the top of a line of text to the baseline of its letters. */
const ASCENT = 12;
/** #bfbdbd, as shares of red, green and blue. */
const GREY = '.749 .741 .741';

/** Gives the function that lays out the rows of a table. What is too long for its column goes on below. */
export function createRowLayout(typefaces: Record<Font, Typeface>, columns: PdfColumn[]) {
  const start = Math.min(...columns.map(({ left }) => left)) - PADDING.x;
  const end = Math.max(...columns.map(({ left, width }) => left + width)) + PADDING.x;

  return (row: TableRow): RowLayout => {
    const typeface = typefaces[getFont(row)];
    const cells = columns.flatMap(({ left, width }, index) => {
      const text = row.cells[index]?.trim();
      return text ? [{ left, lines: wrapText(text, width, typeface.widthOf) }] : [];
    });
    const lineCount = Math.max(1, ...cells.map(({ lines }) => lines.length));
    const height = lineCount * LINE_HEIGHT + 2 * PADDING.y;
    // Titles stand on grey, from the row's first one to the end of the table. Other rows have none.
    const firstTitleColumn = columns[row.firstTitleCell ?? columns.length];
    return {
      height,
      write(top) {
        const content: string[] = [];
        if (firstTitleColumn) {
          const left = firstTitleColumn.left - PADDING.x;
          content.push(`${GREY} rg ${left} ${top} ${end - left} ${height} re f 0 g`);
        }
        const first = top + PADDING.y + ASCENT;
        content.push(
          typeface.write(
            cells.flatMap(({ left, lines }) =>
              lines.map((text, index) => ({ text, left, baseline: first + index * LINE_HEIGHT })),
            ),
          ),
        );
        const bottom = top + height;
        content.push(`${GREY} RG ${start} ${bottom} m ${end} ${bottom} l S`);
        return content.join('\n');
      },
    };
  };
}
