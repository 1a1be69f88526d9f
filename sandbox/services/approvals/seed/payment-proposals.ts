import {
  type ApprovalSeed,
  formatComingDay,
  GROUP_COMPANIES,
  padNumber,
  randomAmount,
} from './seed';

const FORMS = ['Transferência', 'Boleto', 'PIX', 'Débito em conta'];
const BANKS = ['Banco do Planalto', 'Banco Litoral'];

/** Payments that wait for an approver. One lacks its form, as some of the service's own records do. */
export const paymentProposals: ApprovalSeed = ({ world, approverIndex, random }) =>
  Array.from({ length: 5 }, (_, i) => ({
    record: {
      category: 'paymentProposal',
      companyName: GROUP_COMPANIES[i % 2],
      companyCode: `10${i % 2}0`,
      paymentValue: randomAmount(random),
      currency: 'BRL',
      ...(i !== 3 && { paymentForm: FORMS[i % FORMS.length] }),
      companyBank: BANKS[i % 2],
      paymentDate: formatComingDay(world, 1 + i),
      accountId: `CC${padNumber(410 + i, 4)}`,
      paymentId: `PG${approverIndex}${padNumber(i + 1, 3)}`,
      // How many payments it has, not how much is paid.
      paymentAmount: random.int(1, 80),
    },
  }));
