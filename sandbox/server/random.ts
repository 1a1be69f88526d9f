/** Numbers that look drawn at random and are the same at every start. */
export interface Random {
  /** From 0 up to 1. */
  next(): number;
  /** A whole number, both ends included. */
  int(from: number, to: number): number;
  pick<Item>(items: readonly Item[]): Item;
  /** True in this share of cases: 0.3 in three of ten. */
  chance(share: number): boolean;
}

/** The same seed always gives the same numbers. The arithmetic is a common one for that, known as "mulberry32". */
export function createRandom(seed: string | number): Random {
  let state = typeof seed === 'number' ? seed : textHash(seed);
  const next = () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 4294967296;
  };
  return {
    next,
    int: (from, to) => from + Math.floor(next() * (to - from + 1)),
    pick: (items) => items[Math.floor(next() * items.length)] as (typeof items)[number],
    chance: (share) => next() < share,
  };
}

/** A whole number for a text, always the same one. It can be negative. The arithmetic is known as "FNV-1a". */
export function textHash(text: string): number {
  let value = 2166136261;
  for (let i = 0; i < text.length; i++) value = Math.imul(value ^ text.charCodeAt(i), 16777619);
  return value | 0;
}
