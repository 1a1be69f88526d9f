import {
  createApprovalKind,
  currencyApproval,
  formatDate,
  joinTexts,
  type Localize,
} from '@mobile/approval-kind';
import secrets from '@mobile/secrets';
import { type Accountability, accountability } from './accountability';
import { ApprovalLocales } from './texts';

const money = ({ orderValue, orderValueCurrency }: Accountability) =>
  currencyApproval(orderValue, orderValueCurrency);

const period = ({ startDate, endDate }: Accountability, localize: Localize) => [
  { label: localize('LABEL_START_DATE'), value: formatDate(startDate) },
  { label: localize('LABEL_END_DATE'), value: formatDate(endDate) },
];

const { Flow } = createApprovalKind<Accountability>({
  path: '/approval/accountability',
  approvals: accountability,
  family: 'erp',
  texts: ApprovalLocales,
  notice: secrets.APPROVAL_COUNTRY_CODE === 'BR' ? 'WARNING_INFO' : undefined,
  actions: ['approve', 'giveback', 'reject'],
  selectionKey: ({ orderId }) => orderId,
  orders: { date: ({ reinr }) => reinr, value: ({ orderValue }) => orderValue },
  searchTexts: (it) => [
    money(it),
    formatDate(it.startDate),
    formatDate(it.endDate),
    it.person,
    it.reinr,
  ],
  number: ({ reinr }) => reinr,
  hidesZeros: true,
  value: money,
  card: (it, localize) => ({ header: [it.person], rows: period(it, localize) }),
  question: (it, question) => ({
    title: joinTexts(it.person, it.reinr),
    text: question.replace('{{s}}', () => money(it)),
  }),
  detail: {
    facts: (it, localize) => ({
      header: [it.person],
      rows: [
        ...period(it, localize),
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
    getFiles: ({ pernr, reinr }) =>
      accountability.service.post('/list/files', { body: { pernr, reinr } }),
  },
});

export default Flow;
