import { capitalize, type INFeLookup, ValidateNFeClient } from '@mobile/ondra-br-common-components';
import { formatDay, parseNumber, parseTime } from '@mobile/platform';

type Row = [label: string, value: string];

/** Which invoice it is. */
export function invoiceFacts(nfe?: INFeLookup): Row[] {
  const { LOJA, NFENUM, SERIE } = nfe?.ET_HEADER?.[0] ?? {};
  return [
    ['Loja', ValidateNFeClient.storeCode(LOJA) || '-'],
    // In groups of four digits, as on paper.
    ['Chave de acesso', nfe?.I_ACESS_KEY?.replace(/(.{4})(?=.)/g, '$1 ') || '-'],
    ['NF', String(parseNumber(NFENUM) ?? '-')],
    ['Série', String(SERIE ?? '-')],
  ];
}

const formatExitTime = (day?: string, time?: string) =>
  `${formatDay(day)} - ${parseTime(time)?.slice(0, 5) ?? ''}`;

/** When the goods have left, and who let them go. */
export function exitFacts({ ET_CHECK_SAIDA: [exit] }: INFeLookup): Row[] {
  return [
    ['Data da saída', formatExitTime(exit?.DATA_SAIDA, exit?.HORA_SAIDA)],
    ['Usuário saída', capitalize(exit?.NOME_USUARIO) ?? ''],
  ];
}
