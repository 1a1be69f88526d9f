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
export function possibleSalesText({ sales, hasThisOne, earlier }: PossibleSales): string {
  const found = `o ERP já tem ${sales.map(saleText).join(' e ')}.`;
  const goods = earlier.map(goodsText).join(' ou ');
  if (!hasThisOne) {
    return `A anterior, com ${goods}, ficou sem resposta, e ${found} O que se repetir nesta será registrado em dobro.`;
  }
  const other = goods && ` Pode ser também a anterior, com ${goods}.`;
  const isOther =
    sales.length > 1 ? 'todas forem de outras doações, suas' : 'for de outra doação, sua';
  return `Um envio ficou sem resposta, e ${found}${other} Envie novamente só se ${isOther} ou de um colega.`;
}
