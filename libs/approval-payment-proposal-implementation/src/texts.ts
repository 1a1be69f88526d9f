import { br } from '@mobile/approval-kind';

export const ApprovalLocales = {
  br: {
    ...br,
    MENU_TITLE: 'Proposta de Pagamento',
    LABEL_PAYMENT_METHOD: 'Forma de pagamento',
    LABEL_BANK_COMPANY: 'Banco empresa',
    LABEL_DATE_TO_PAY: 'Data de pagamento',
    LABEL_ACCOUNT_ID: 'Identificador conta',
    LABEL_PAYMENT_ID: 'Identificador',
    LABEL_PAYMENT_AMOUNT: 'Quant. pagamentos',
    QUESTION_MODAL_APPROVE: 'Deseja aprovar a proposta de pagamento no valor de {{s}}?',
    QUESTION_MODAL_TRASH: 'Deseja descartar esta proposta de pagamento?',
    SUCCESS_ACTION_APPROVE: 'Proposta de pagamento aprovada com sucesso',
    SUCCESS_ACTION_DISCARD: 'Proposta de pagamento descartada com sucesso',
    ERROR_ACTION: 'Erro ao executar a ação para a proposta de pagamento',
  },
};
