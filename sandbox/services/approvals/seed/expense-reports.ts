import { type ApprovalSeed, COLLEAGUES, formatPastDay, padNumber, randomAmount } from './seed';

const REASONS = [
  'Visita às lojas da regional',
  'Treinamento da equipe de açougue em Campina Grande',
  'Compra emergencial de material de limpeza',
  undefined,
];

/**
 * Expense reports (`accountability`) that wait for an approver. Some lack members, as the service's own records do.
 * `reinr` is the number of the journey, `pernr` that of the employee.
 */
export const expenseReports: ApprovalSeed = ({ world, approverIndex, random }) =>
  COLLEAGUES.map((person, i) => ({
    record: {
      category: 'accountability',
      orderId: padNumber(9100 + approverIndex * 100 + i, 10),
      reinr: padNumber(5678 + approverIndex * 100 + i * 3, 10),
      pernr: padNumber(20417 + i, 8),
      // One report comes from somebody who has left the company.
      ...(i !== 4 && { person }),
      // Tests search for this amount.
      orderValue: i === 1 ? 1234.56 : randomAmount(random),
      // One report is in another currency, a Chilean unit.
      orderValueCurrency: i === 3 ? 'UF' : 'BRL',
      ...(i !== 2 && {
        startDate: formatPastDay(world, 12 + i),
        endDate: formatPastDay(world, 9 + i),
      }),
      justification: REASONS[i % REASONS.length],
      ...(i % 2 === 0 && { observation: 'Recibos em anexo. O táxi foi pago em dinheiro.' }),
    },
  }));
