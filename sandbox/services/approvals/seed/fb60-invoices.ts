import {
  type ApprovalSeed,
  COMPANIES,
  formatComingDay,
  formatPastDay,
  GROUP_COMPANIES,
  padNumber,
  randomAmount,
} from './seed';

const NOTES = [
  'Serviço de março',
  'Contrato 8841',
  'Medição aprovada pela loja',
  'Retenção de ISS conforme nota',
  'Pagamento por boleto',
  'Centro de custo 31.204',
  'Contato: (83) 3555-0142',
];

/** Invoices to be paid (`fb60`) that wait for an approver. Some lack members, as the service's own records do. */
export const fb60Invoices: ApprovalSeed = ({ world, approverIndex, random }) =>
  COMPANIES.map((clientDescription, i) => ({
    record: {
      category: 'fb60',
      orderId: padNumber(42 + approverIndex * 100 + i, 10),
      orderValue: randomAmount(random),
      // One document came without its currency, another with one that nobody knows.
      ...(i !== 2 && { orderValueCurrency: i === 5 ? '??' : 'BRL' }),
      clientDescription,
      clientId: padNumber(300_412 + i * 17, 10),
      companyDescription: GROUP_COMPANIES[i % 2],
      documentId: String(1_900_004_100 + approverIndex * 100 + i),
      exerciseYear: formatPastDay(world, 0).slice(0, 4),
      store: i % 3 ? 'B031' : 'B034',
      expirationDate: i === 6 ? '' : formatComingDay(world, 5 + i),
      ...(i !== 3 && { observation: NOTES.slice(0, (i * 2) % 8).join('\n') }),
    },
  }));
