import { createApprovalKind, formatDate, formatInCurrency, joinTexts } from '@mobile/approval-kind';
import secrets from '@mobile/secrets';
import { type Accountability, accountabilitySource } from './accountability';

const BRAZILIAN_POLICY =
  'Prezado gestor, antes de aprovar a solicitação, certifique-se que a prestação de contas e comprovantes estão de acordo com a política da empresa.';

const formatAmount = ({ orderValue, orderValueCurrency }: Accountability) =>
  formatInCurrency(orderValue, orderValueCurrency);

const periodRows = ({ startDate, endDate }: Accountability) => [
  { label: 'Início', value: formatDate(startDate) },
  { label: 'Fim', value: formatDate(endDate) },
];

export default createApprovalKind<Accountability>({
  path: '/approval/accountability',
  title: 'Prestação de Contas',
  source: accountabilitySource,
  decisions: {
    approve: {
      question: 'Deseja aprovar esta prestação de contas no valor de {{s}}?',
      success: 'Prestação de contas aprovada com sucesso',
    },
    giveback: {
      question: 'Deseja devolver esta prestação de contas no valor de {{s}}?',
      success: 'Prestação de contas devolvida com sucesso',
    },
    reject: {
      question: 'Deseja rejeitar esta prestação de contas no valor de {{s}}?',
      success: 'Prestação de contas rejeitada com sucesso',
    },
  },
  failureText: 'Erro ao executar a ação para a prestação de contas',
  notice: secrets.APPROVAL_COUNTRY_CODE === 'BR' ? BRAZILIAN_POLICY : undefined,
  // Newer reports have higher numbers.
  sortFields: { date: ({ reinr }) => reinr, amount: ({ orderValue }) => orderValue },
  searchTexts: (it) => [
    formatAmount(it),
    formatDate(it.startDate),
    formatDate(it.endDate),
    it.person,
    it.reinr,
  ],
  name: { noun: 'Prestação', number: ({ reinr }) => reinr, hidesLeadingZeros: true },
  amountText: formatAmount,
  cardFacts: (it) => ({ header: [it.person], rows: periodRows(it) }),
  dialogTitle: (it) => joinTexts(it.person, it.reinr),
  detail: {
    facts: (it) => ({
      header: [it.person],
      rows: [
        ...periodRows(it),
        { label: 'Motivo', value: it.justification || 'Não informado' },
        { label: 'Observações', value: it.observation || 'Não informado' },
      ],
    }),
    getFiles({ pernr, reinr }) {
      return accountabilitySource.service.postQuery(this, '/list/files', {
        body: { pernr, reinr },
      });
    },
  },
});
