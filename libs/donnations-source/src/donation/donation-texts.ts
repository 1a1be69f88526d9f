import {
  capitalize,
  type IDonnation,
  type IDonnationSummary,
} from '@mobile/ondra-br-common-components';
import { formatQuantity, parseDay } from '@mobile/platform';
import dayjs from 'dayjs';
import type { PossibleSales } from './send-donation';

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

const goodsText = ({ products }: IDonnation) =>
  products
    .map((line) => {
      const { productDescription, quantity, weightVariable, unit_measurement: unit } = line;
      return `${capitalize(productDescription)} (${formatQuantity(quantity, { weightVariable, unit })})`;
    })
    .join(', ');

/** What the user has to know to say whether the donation is to be sent: the ERP's list doesn't tell the products. */
export function possibleSalesText({ sales, earlier }: PossibleSales): string {
  const found = `ficou sem resposta, e o ERP já tem ${sales.map(saleText).join(' e ')}.`;
  if (earlier) {
    return `Uma doação anterior, com ${goodsText(earlier)}, ${found} Se ela já estiver registrada, o que se repetir nesta ficará em dobro.`;
  }
  const isOther =
    sales.length > 1 ? 'todas forem de outras doações, suas' : 'for de outra doação, sua';
  return `O envio ${found} Envie novamente só se ${isOther} ou de um colega.`;
}
