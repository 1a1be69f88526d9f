import { createLocalize } from '@mobile/approval-kind';

export const localize = createLocalize({
  br: {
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
  en: {
    MENU_TITLE: 'Accounts Payable (FB60)',
    MENU_TITLE_SHORT: 'Account',
    LABEL_DOC_EXERC: 'Doc./Year',
    LABEL_EXPIRATION_DATE: 'Due date',
    QUESTION_MODAL_APPROVE: 'Do you want to approve the document of {{s}}?',
    QUESTION_MODAL_REJECT: 'Do you want to reject the document of {{s}}?',
    SUCCESS_ACTION_APPROVE: 'Account payable approved successfully',
    SUCCESS_ACTION_REJECT: 'Account payable rejected successfully',
    ERROR_ACTION: 'Error while executing the action for the account payable',
  },
  es: {
    MENU_TITLE: 'Cuentas por Pagar (FB60)',
    MENU_TITLE_SHORT: 'Cuenta',
    LABEL_DOC_EXERC: 'Doc./Ejerc.',
    LABEL_EXPIRATION_DATE: 'Vencimiento',
    QUESTION_MODAL_APPROVE: '¿Deseas aprobar el documento por un valor de {{s}}?',
    QUESTION_MODAL_REJECT: '¿Deseas rechazar el documento por un valor de {{s}}?',
    SUCCESS_ACTION_APPROVE: 'Cuenta por pagar aprobada con éxito',
    SUCCESS_ACTION_REJECT: 'Cuenta por pagar rechazada con éxito',
    ERROR_ACTION: 'Error al ejecutar la acción para la cuenta por pagar',
  },
});
