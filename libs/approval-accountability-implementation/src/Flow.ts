import { createApprovalKind, formatDate, formatInCurrency, joinTexts } from '@mobile/approval-kind';
import { type Accountability, accountabilitySource } from './accountability';
import { localize } from './localize';

const formatAmount = ({ orderValue, orderValueCurrency }: Accountability) =>
  formatInCurrency(orderValue, orderValueCurrency);

const periodRows = ({ startDate, endDate }: Accountability) => [
  { label: localize('LABEL_START_DATE'), value: formatDate(startDate) },
  { label: localize('LABEL_END_DATE'), value: formatDate(endDate) },
];

export default createApprovalKind<Accountability>({
  path: '/approval/accountability',
  title: localize('MENU_TITLE'),
  source: accountabilitySource,
  decisions: {
    approve: {
      question: localize('QUESTION_MODAL_APPROVE'),
      success: localize('SUCCESS_ACTION_APPROVE'),
    },
    giveback: {
      question: localize('QUESTION_MODAL_GIVEBACK'),
      success: localize('SUCCESS_ACTION_GIVEBACK'),
    },
    reject: {
      question: localize('QUESTION_MODAL_REJECT'),
      success: localize('SUCCESS_ACTION_REJECT'),
    },
  },
  failureText: localize('ERROR_ACTION'),
  notice: localize('WARNING_INFO'),
  // Newer reports have higher numbers.
  sortFields: { date: ({ reinr }) => reinr, amount: ({ orderValue }) => orderValue },
  searchTexts: (it) => [
    formatAmount(it),
    formatDate(it.startDate),
    formatDate(it.endDate),
    it.person,
    it.reinr,
  ],
  name: {
    noun: localize('MENU_TITLE_SHORT'),
    number: ({ reinr }) => reinr,
    hidesLeadingZeros: true,
  },
  amountText: formatAmount,
  cardFacts: (it) => ({ header: [it.person], rows: periodRows(it) }),
  dialogTitle: (it) => joinTexts(it.person, it.reinr),
  detail: {
    facts: (it) => ({
      header: [it.person],
      rows: [
        ...periodRows(it),
        {
          label: localize('LABEL_JUSTIFY'),
          value: it.justification || localize('LABEL_NOT_INFORM'),
        },
        {
          label: localize('LABEL_OBSERVATION'),
          value: it.observation || localize('LABEL_NOT_INFORM'),
        },
      ],
    }),
    getFiles({ pernr, reinr }) {
      return accountabilitySource.service.postQuery(this, '/list/files', {
        body: { pernr, reinr },
      });
    },
  },
});
