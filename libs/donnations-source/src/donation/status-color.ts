/** The first group that names a part of the status decides. */
const COLORS = [
  { color: 'red', parts: ['não processado', 'processado com erro', 'cancelado'] },
  { color: 'orange', parts: ['processado parcialment', 'cliente não cadastrado'] },
  { color: 'yellow', parts: ['reprocessar', 'em processamento', 'aguardando'] },
] as const;

export function getStatusColor(status: string): 'red' | 'orange' | 'yellow' | 'green' {
  const text = status.toLowerCase();
  return COLORS.find(({ parts }) => parts.some((part) => text.includes(part)))?.color ?? 'green';
}
