import type { Level } from '../contexts/screen-contexts';

/** What a path of the module names. Fields that its form lacks are absent. */
export interface PathFields {
  context?: string;
  by?: string;
  id?: string;
  prevContext?: string;
  prevId?: string;
}

export function readPath(path: string): PathFields {
  const [, , , third = '', fourth = '', fifth, sixth, seventh] = path.split('/');
  const pieces = path.split('/').length;
  if (pieces === 7) return { prevContext: third, prevId: fourth, context: fifth ?? '', id: sixth };
  if (pieces === 8) {
    return { context: third, prevContext: fourth, prevId: fifth, by: sixth, id: seventh };
  }
  if (path.includes('products') && pieces === 5) return { by: third, id: fourth };
  return { context: third, by: fourth, id: fifth };
}

export type PathIds = Partial<Record<Level, string>>;

const LEVELS: Level[] = ['flag', 'regional', 'store', 'sector', 'section'];
const ENDS_IN_FOURTH = ['dashboard', 'products', 'participation'];

/** The segment with the chosen ids: "storeId=9&regionalId=3". */
export const queryOf = (path: string): string | undefined =>
  path.split('/')[ENDS_IN_FOURTH.some((word) => path.includes(word)) ? 4 : 5] || undefined;

export function idsOf(path: string): PathIds {
  const parts = queryOf(path)?.split('&') ?? [];
  const entries = LEVELS.flatMap((level) => {
    const part = parts.find((it) => it.startsWith(`${level}Id=`));
    return part === undefined ? [] : [[level, part.split('=')[1]]];
  });
  return Object.fromEntries(entries);
}

/** The whole number that a text begins with. */
export function numberIn(text?: string | number): number | undefined {
  const number = Number.parseInt(String(text ?? ''), 10);
  return Number.isNaN(number) ? undefined : number;
}
