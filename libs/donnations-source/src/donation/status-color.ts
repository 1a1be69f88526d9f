/**
 * The first group with a part that occurs in the status gives its colour: "parcialment" stands for any ending. Without
 * one it is green, as "processado".
 */
const COLORS = [
  { color: 'red', parts: ['não processado', 'processado com erro', 'cancelado'] },
  { color: 'orange', parts: ['processado parcialment', 'cliente não cadastrado'] },
  { color: 'yellow', parts: ['reprocessar', 'em processamento', 'aguardando'] },
] as const;

export function getStatusColor(status: string): 'red' | 'orange' | 'yellow' | 'green' {
  const text = status.toLowerCase();
  return COLORS.find(({ parts }) => parts.some((part) => text.includes(part)))?.color ?? 'green';
}
