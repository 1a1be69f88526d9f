import { createLocalize } from '@mobile/approval-kind';

export const localize = createLocalize({
  br: {
    MENU_TITLE: 'RC de Manutenção',
    QUESTION_MODAL_APPROVE: 'Deseja aprovar esta requisição de compra de manutenção?',
    QUESTION_MODAL_REJECT: 'Deseja rejeitar esta requisição de compra de manutenção?',
    SUCCESS_ACTION_APPROVE: 'Requisição de compra de manutenção aprovada com sucesso',
    SUCCESS_ACTION_REJECT: 'Requisição de compra de manutenção rejeitada com sucesso',
    ERROR_ACTION: 'Erro ao executar a ação para a requisição de compra de manutenção',
    ERROR_ACTION_PERM: 'O usuário não possui a função necessária para executar esta ação.',
  },
  en: {
    MENU_TITLE: 'Maintenance Requisition',
    QUESTION_MODAL_APPROVE: 'Do you want to approve this maintenance purchase requisition?',
    QUESTION_MODAL_REJECT: 'Do you want to reject this maintenance purchase requisition?',
    SUCCESS_ACTION_APPROVE: 'Maintenance purchase requisition approved successfully',
    SUCCESS_ACTION_REJECT: 'Maintenance purchase requisition rejected successfully',
    ERROR_ACTION: 'Error while executing the action for the maintenance purchase requisition',
    ERROR_ACTION_PERM: 'The user does not have the role that this action requires.',
  },
  es: {
    MENU_TITLE: 'Solicitud de Mantenimiento',
    QUESTION_MODAL_APPROVE: '¿Deseas aprobar esta solicitud de compra de mantenimiento?',
    QUESTION_MODAL_REJECT: '¿Deseas rechazar esta solicitud de compra de mantenimiento?',
    SUCCESS_ACTION_APPROVE: 'Solicitud de compra de mantenimiento aprobada con éxito',
    SUCCESS_ACTION_REJECT: 'Solicitud de compra de mantenimiento rechazada con éxito',
    ERROR_ACTION: 'Error al ejecutar la acción para la solicitud de compra de mantenimiento',
    ERROR_ACTION_PERM: 'El usuario no posee la función necesaria para ejecutar esta acción.',
  },
});
