import { capitalize, type IDonnationSummary } from '@mobile/ondra-br-common-components';
import { parseDay } from '@mobile/platform';
import dayjs from 'dayjs';

/** `sale` is the ERP's answer, which may hold no number. */
export function sentText(sale: string): string {
  const number = Number.parseInt(sale, 10);
  const sent = 'Doação enviada com sucesso.';
  return Number.isNaN(number) ? sent : `${sent} Número da Venda ${number}.`;
}

/** In the device's time zone; empty if unreadable. */
export const issueDay = (createdAt: string): string =>
  parseDay(createdAt) ? dayjs(createdAt).format('DD/MM/YYYY') : '';

const saleText = ({ idVdaAssist, created_at, beneficiary }: IDonnationSummary) =>
  `a venda ${idVdaAssist}, de ${issueDay(created_at)}, para ${capitalize(beneficiary)}`;

/** What the user has to know to say whether the donation is registered: the ERP's list doesn't tell the products. */
export function possibleSalesText(sales: IDonnationSummary[]): string {
  const isOther =
    sales.length > 1 ? 'todas forem de outras doações, suas' : 'for de outra doação, sua';
  return `Um envio ficou sem resposta, e o ERP já tem ${sales.map(saleText).join(' e ')}. Envie novamente só se ${isOther} ou de um colega. O que você mudou depois desse envio não está registrado.`;
}
