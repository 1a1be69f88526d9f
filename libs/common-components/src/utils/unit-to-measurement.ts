const WORDS = new Map([
  ['kg', 'quilo'],
  ['lt', 'litro'],
  ['cx', 'caixa'],
  ['fd', 'fardo'],
  ['pc', 'peça'],
  ['g', 'grama'],
  ['un', 'unidade'],
]);

/** A unit in words, or "-" and the unit if it has none here. For modules that are built elsewhere. */
export function unit2Measurement(unit?: string | null, quant = 1): string {
  if (!unit) return '';
  const word = WORDS.get(unit.toLowerCase());
  if (!word) return `-${unit}`;
  return quant > 1 ? `${word}s` : word;
}
