import { createApprovalKind, type Requisition, requisitionSettings } from '@mobile/approval-kind';
import { maintenanceRequisitionSource } from './maintenance-requisition';

/** How the service begins to say that the user may not decide this. */
const NOT_ALLOWED = 'usuario no posee la funci';

export default createApprovalKind<Requisition>({
  ...requisitionSettings,
  path: '/approval/purchaseMaintenance',
  title: 'RC de Manutenção',
  source: maintenanceRequisitionSource,
  decisions: {
    approve: {
      question: 'Deseja aprovar esta requisição de compra de manutenção?',
      success: 'Requisição de compra de manutenção aprovada com sucesso',
    },
    reject: {
      question: 'Deseja rejeitar esta requisição de compra de manutenção?',
      success: 'Requisição de compra de manutenção rejeitada com sucesso',
    },
  },
  failureText: 'Erro ao executar a ação para a requisição de compra de manutenção',
  hasLargeApproveButton: true,
  refusalText: ({ body }) =>
    JSON.stringify(body)?.includes(NOT_ALLOWED)
      ? 'O usuário não possui a função necessária para executar esta ação.'
      : undefined,
});
