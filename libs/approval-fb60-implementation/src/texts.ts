import { br } from '@mobile/approval-kind';

export const ApprovalLocales = {
  br: {
    ...br,
    MENU_TITLE: 'Contas a Pagar (FB60)',
    MENU_TITLE_SHORT: 'Conta',
    LABEL_DOC_EXERC: 'Doc./Exerc.',
    LABEL_EXPIRATION_DATE: 'Vencimento',
    QUESTION_MODAL_APPROVE: 'Deseja aprovar o documento no valor de {{s}}?',
    QUESTION_MODAL_REJECT: 'Deseja rejeitar o documento no valor de {{s}}?',
    SUCCESS_ACTION_APPROVE: 'Conta a pagar aprovada com sucesso',
    SUCCESS_ACTION_REJECT: 'Conta a pagar rejeitada com sucesso',
    ERROR_ACTION: 'Erro ao executar a ação para a conta a pagar',
  },
};
